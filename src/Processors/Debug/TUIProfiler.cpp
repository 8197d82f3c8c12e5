/*
 * Draws a strip across the stage with two graphs, frame rate above memory, and a line of text
 * below. Construct draws the background and axes once; Update then redraws the curves and sets the
 * labels from the profiles it is given. Each curve has a container of its own, so clearing it
 * leaves the axes alone.
 */
#include "Processors/Debug/TUIProfiler.h"

#include "Foundation/UI/TUICore.h"
#include "Platform/Numbers.h"
#include "Resources/Constants/CONST_COMMON.h"

namespace {
constexpr double StripHeight = 120, GraphHeight = 35, GraphLeft = 65, GraphRight = 15;

Ref<TextField> AddLabel(DisplayContainer& parent, double x, double y, const TextFormat& format) {
    const auto label = Create<TextField>();
    label->SetDefaultFormat(format);
    label->SetAutoSize(TextField::FromLeft);
    label->Move(x, y);
    parent.AddChild(label);
    return label;
}
} // namespace

void TUIProfiler::Construct(TUIComponent* parent) {
    TUIComponent::Construct(parent);
    const double width = UICore()->StageWidth();
    // Must be set before AddGraph, which draws the horizontal axis to this length.
    FWidth = width - GraphLeft - GraphRight;
    Graphics().BeginFill(Qt::black, 0.3);
    Graphics().DrawRect(0, 0, width, StripHeight);
    Graphics().EndFill();
    // With a height of 35, the graphs take up 10 to 45 and 55 to 90, which leaves room for the
    // text at 98.
    FFps = AddGraph(45, 0x80FF00);
    FMemory = AddGraph(90, 0x55AAFF);
    FInformation = AddLabel(*this, GraphLeft, 98,
                            {.Font = CONST_COMMON::FONT_DefaultName,
                             .Size = CONST_COMMON::FONT_DefaultSize,
                             .Color = Qt::white,
                             .Bold = true});
}

// `base` is where its axis lies.
TUIProfiler::TGraph TUIProfiler::AddGraph(double base, QColor labels) {
    Graphics().LineStyle(1, Qt::white, 0.2);
    Graphics().MoveTo(GraphLeft, base - GraphHeight);
    Graphics().LineTo(GraphLeft, base);
    Graphics().LineTo(GraphLeft + FWidth, base);

    TGraph graph;
    graph.Lines = Create<DisplayContainer>();
    // Puts the container's origin where the axes meet, so Draw can count from 0; upward is
    // negative.
    graph.Lines->Move(GraphLeft, base);
    AddChild(graph.Lines);
    const TextFormat format{
        .Font = CONST_COMMON::FONT_DefaultName, .Size = CONST_COMMON::FONT_DefaultSize - 2, .Color = labels};
    graph.Highest = AddLabel(*this, 7, base - 40, format);
    graph.Lowest = AddLabel(*this, 7, base - 8, format);
    return graph;
}

void TUIProfiler::Update(const TProfile& fps, const TProfile& memory, const QString& information) {
    Draw(FFps, fps, u" Fps"_s, 0x33FF00);
    Draw(FMemory, memory, u" Mb"_s, 0x0066FF);
    // The text is set only when it differs, which spares needless work on the field.
    if (FInformation->Text() != information) FInformation->SetText(information);
}

void TUIProfiler::Draw(TGraph& graph, const TProfile& profile, const QString& unit, QColor color) {
    graph.Highest->SetText(Numbers::ToFixed(profile.Max, 3) + unit);
    graph.Lowest->SetText(Numbers::ToFixed(profile.Min, 3) + unit);
    Drawing& lines = graph.Lines->Graphics();
    lines.Clear();
    lines.LineStyle(1, color, 0.7);
    const double range = profile.Max - profile.Min; // 0 as long as all samples are equal
    for (qsizetype i = 0; i < profile.Samples.size(); ++i) {
        // SIZE_History samples have one gap fewer between them, so a full history reaches exactly
        // from 0 to FWidth; a shorter one ends further left.
        const double x = double(i) * FWidth / (TProfile::SIZE_History - 1);
        // The lowest value lies on the axis and the highest 35 above it. With limits of 20 and 60,
        // a sample of 50 gives -35 * 30 / 40 = -26.25. Equal limits would divide by zero, so the
        // curve then runs flat along the axis.
        const double y = range > 0 ? -GraphHeight * (profile.Samples[i] - profile.Min) / range : 0;
        // The first sample only sets the starting point; a line needs a second one.
        if (i == 0) lines.MoveTo(x, y);
        else lines.LineTo(x, y);
    }
}
