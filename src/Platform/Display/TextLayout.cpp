/*
 * Breaks a formatted text into aligned lines, answers where its characters are, and paints it. The
 * text is cut into stretches of one complete format each, which Shape feeds to a QTextLayout; it
 * then stacks the lines itself and records them in FLines. MakeGlyphs turns shape and stretches
 * into pieces ready to paint. Lines, shape and glyphs are caches filled by const methods, and
 * Changed drops them together because they index each other. The shape is kept only when Shaped
 * was called; measuring and painting alone let it go again.
 */
#include "Platform/Display/TextLayout.h"

#include "Platform/Display/Fonts.h"
#include "Platform/Display/TextHalo.h"

#include <QGlyphRun>
#include <QPainter>
#include <QTextLayout>

#include <algorithm>
#include <cmath>

namespace {
// The width of a line that must not wrap, so that only line breaks end it.
constexpr double Endless = 1e6;
// Laying a text out takes longer than its length: what is beyond this is left out, or has the format beneath.
constexpr qsizetype LongestText = 20'000, MostRuns = 2'000;

// The blue and the purple of some names can't be read on the game's dark grounds: they are painted lighter.
QColor Painted(const QColor& color) {
    // Pure blue has a light of 0.07, so each part goes 0.465 of its way to white: (0, 0, 255)
    // becomes (119, 119, 255). Colours that are light enough, or where blue doesn't lead, stay as
    // they are.
    const double light = (0.21 * color.red() + 0.72 * color.green() + 0.07 * color.blue()) / 255;
    if (light > 0.55 || color.blue() < 180 || color.blue() <= std::max(color.red(), color.green())) return color;
    const auto mixed = [white = (1 - light) / 2](int part) { return int(std::round(part + (255 - part) * white)); };
    return {mixed(color.red()), mixed(color.green()), mixed(color.blue()), color.alpha()};
}

// Unlike a run's, this format is read without checking its optionals, so Fonts::Plain has to
// supply each value that Shape and MakeGlyphs use.
struct Stretch {
    int Begin, End;
    TextFormat Format;
};

// The whole text in stretches of one format each; an empty text has one.
QList<Stretch> Stretches(const TextLayout& layout) {
    // With a run at [2, 5) in ten characters this gives [0, 2), [2, 5) and [5, 10), the outer two
    // in the format beneath. There are no gaps, which the loops that walk lines and stretches side
    // by side rely on.
    const TextFormat beneath = layout.Format().Over(Fonts::Plain());
    const int length = int(layout.Text().size());
    QList<Stretch> all;
    int at = 0;
    for (const auto& run : layout.Runs().All().first(std::min(layout.Runs().All().size(), MostRuns))) {
        if (run.Begin >= length) break;
        if (run.Begin > at) all.append({at, run.Begin, beneath});
        at = std::min(run.End, length);
        all.append({run.Begin, at, run.Format.Over(beneath)});
    }
    if (at < length || all.isEmpty()) all.append({at, length, beneath});
    return all;
}

// Two lists of runs that are equal after this differ at most in colour, which doesn't move a
// glyph.
TextRuns Colourless(const TextRuns& runs) {
    TextRuns all;
    for (TextRuns::Run run : runs.All()) {
        run.Format.Color.reset();
        all.Append(run.Begin, run.End, run.Format);
    }
    return all;
}

// Marks that turn the direction of writing. In a player's name they would turn the text around it, too.
bool TurnsText(QChar each) { return each.category() == QChar::Other_Format && each.direction() != QChar::DirBN; }

// Line breaks as the layout knows them, and no such marks, each character in its place.
QString ToLayOut(QString text) {
    // Characters are replaced one for one by a zero-width space, never removed, so an index into
    // the shaped text is also one into FText.
    constexpr QChar nothing(0x200B);
    for (qsizetype i = 0; i < text.size(); ++i) {
        const QChar each = text.at(i);
        if (each == u'\n') text[i] = QChar::LineSeparator;
        // Of a "\r\n" the first character becomes nothing and the second the separator, which
        // makes one break instead of two.
        if (each == u'\r') text[i] = i + 1 < text.size() && text.at(i + 1) == u'\n' ? nothing : QChar::LineSeparator;
        if (TurnsText(each)) text[i] = nothing;
    }
    return text;
}

// Over one line's glyphs.
QLinearGradient Gradient(const TextEffects& effects, const TextLayout::Line& line) {
    const double angle = effects.GradientAngle * M_PI / 180, x = std::cos(angle), y = std::sin(angle);
    const QPointF centre(line.X + line.Width / 2, line.Y + line.Height / 2);
    // Half the line's extent along the angle. At 90 degrees it is (0, Height / 2), so the gradient
    // runs from the line's top to its bottom.
    const QPointF way = QPointF(x, y) * (std::abs(x) * line.Width + std::abs(y) * line.Height) / 2;
    QLinearGradient gradient(centre - way, centre + way);
    gradient.setColorAt(0, effects.GradientBegin);
    if (effects.GradientCentre.isValid())
        gradient.setColorAt(std::clamp(effects.GradientCentreAt, 0.0, 1.0), effects.GradientCentre);
    if (effects.GradientEnd.isValid()) gradient.setColorAt(1, effects.GradientEnd);
    return gradient;
}
} // namespace

// What is painted of the text, one piece for each stretch within each line. The line's index is
// kept for the gradient and for leaving out what is not seen.
struct TextLayout::Glyphs {
    struct Run {
        QList<QGlyphRun> Glyphs;
        QRectF Underline;
        QColor Color;
        int Line;

        // The pen comes from outside so that the same glyphs serve as the halo's mask and in their
        // own colour or gradient. The underline takes the pen's brush to match.
        void Paint(QPainter& painter, const QPen& pen) const {
            painter.setPen(pen);
            for (const QGlyphRun& each : Glyphs) painter.drawGlyphRun({}, each);
            if (!Underline.isEmpty()) painter.fillRect(Underline, pen.brush());
        }
    };
    QList<Run> Runs;
};

// Both are defined here because the header only declares Glyphs and QTextLayout, and a unique_ptr
// needs the whole type to delete it.
TextLayout::TextLayout() = default;
TextLayout::~TextLayout() = default;

// Other colours leave the glyphs of a text that shows where they are.
void TextLayout::Set(const QString& text, const TextRuns& runs) {
    // A text longer than the limit never equals the shortened FText and so takes the full way.
    const bool same = FGlyphs && text == FText && Colourless(runs) == Colourless(FRuns);
    // Keeps the shape, so that MakeGlyphs has only the colours to gather anew, and further
    // recolouring shapes nothing.
    if (same) Shaped();
    FText = text.left(LongestText);
    FRuns = runs;
    if (same) FGlyphs = nullptr;
    else Changed();
}

void TextLayout::SetFormat(const TextFormat& format) {
    FFormat = format;
    Changed();
}

void TextLayout::SetWidth(double width, bool wrap) {
    // Compared as float, since a double such as 0.1 would never equal what was stored of it.
    if (FWidth == float(width) && FWrap == wrap) return;
    FWidth = float(width);
    FWrap = wrap;
    Changed();
}

void TextLayout::SetEffects(const TextEffects& effects) {
    // Defaults are kept as null, which saves their room in plain texts. Everything is shaped anew
    // because AntiAlias takes part in choosing the font.
    FEffects = effects == TextEffects() ? nullptr : std::make_unique<TextEffects>(effects);
    Changed();
}

const TextEffects& TextLayout::Effects() const {
    static const TextEffects none;
    return FEffects ? *FEffects : none;
}

void TextLayout::Changed() {
    FLines.clear();
    FShaped = nullptr;
    FGlyphs = nullptr;
}

// Fills FLines on the way, and leaves it to the caller to keep the layout or drop it.
std::unique_ptr<QTextLayout> TextLayout::Shape() const {
    const auto stretches = Stretches(*this);
    const bool antiAlias = Effects().AntiAlias;
    const auto face = [&](const Stretch& each) -> const Fonts::Face& { return Fonts::Get(each.Format, antiAlias); };

    auto layout = std::make_unique<QTextLayout>(ToLayOut(FText), face(stretches.first()).Font);
    QTextOption option;
    option.setTextDirection(Qt::LeftToRight);
    option.setWrapMode(FWrap ? QTextOption::WrapAtWordBoundaryOrAnywhere : QTextOption::NoWrap);
    if (!FWrap) option.setFlags(QTextOption::IncludeTrailingSpaces);
    // Four times the size of the first stretch: 56 pixels at size 14.
    option.setTabStopDistance(4 * *stretches.first().Format.Size);
    layout->setTextOption(option);
    // A single stretch needs no ranges: the layout was made with its font.
    if (stretches.size() > 1) {
        QList<QTextLayout::FormatRange> ranges;
        for (const auto& each : stretches) {
            QTextLayout::FormatRange range{each.Begin, each.End - each.Begin, {}};
            range.format.setFont(face(each).Font);
            ranges.append(range);
        }
        layout->setFormats(ranges);
    }
    layout->beginLayout();
    for (QTextLine line = layout->createLine(); line.isValid(); line = layout->createLine())
        line.setLineWidth(FWrap ? std::max(FWidth, 1.0F) : Endless);
    layout->endLayout();

    // Without a width the widest line is the frame, so all lines must be measured before the first
    // is placed.
    double frame = FWidth;
    if (frame <= 0)
        for (int i = 0; i < layout->lineCount(); ++i) frame = std::max(frame, layout->lineAt(i).naturalTextWidth());
    FLines.clear();
    double y = 0;
    // Only moves forward, as lines and stretches are both in order. At each line it comes to rest
    // on the stretch of the first character.
    auto stretch = stretches.begin();
    for (int i = 0; i < layout->lineCount(); ++i) {
        QTextLine shaped = layout->lineAt(i);
        const int begin = shaped.textStart(), end = begin + shaped.textLength();
        while (stretch->End <= begin && stretch + 1 != stretches.end()) ++stretch;
        // The break at its end makes no line higher.
        const bool breaks = end > begin && layout->text()[end - 1] == QChar::LineSeparator;
        // The loop takes at least one stretch, so a line that is empty or only a break still gets
        // the height of its font.
        double ascent = 0, descent = 0, spacing = 0;
        auto each = stretch;
        do {
            ascent = std::max(ascent, face(*each).Ascent);
            descent = std::max(descent, face(*each).Descent);
            // The first value is taken as it is: a maximum with 0 would lose a negative spacing.
            spacing = each == stretch ? *each->Format.LineSpacing : std::max(spacing, *each->Format.LineSpacing);
        } while (++each != stretches.end() && each->Begin < end - breaks);

        const double width = shaped.naturalTextWidth(), room = std::max(frame - width, 0.0);
        const auto align = *stretch->Format.Align;
        // Rounded down to a whole pixel: a line of 61 centred in 100 has 39 to spare and starts at
        // 19, not 19.5.
        const double x = align == TextFormat::Left ? 0 : std::floor(align == TextFormat::Centre ? room / 2 : room);
        // Moves Qt's line so that its baseline lies at y + ascent, whatever ascent Qt itself
        // worked out.
        shaped.setPosition({x, y + ascent - shaped.ascent()});
        FLines.append({begin, end - begin, float(x), float(y), float(width), float(ascent + descent), float(ascent)});
        // The spacing is not part of the line's Height, so it shows as a gap before the next line
        // and isn't counted after the last.
        y += ascent + descent + spacing;
    }
    return layout;
}

const QTextLayout& TextLayout::Shaped() const {
    if (!FShaped) FShaped = Shape();
    return *FShaped;
}

const QList<TextLayout::Line>& TextLayout::Lines() const {
    // Called for the lines alone; the layout is dropped at once. An empty list can only mean "not
    // measured", since an empty text has a line too.
    if (FLines.isEmpty()) Shape();
    return FLines;
}

int TextLayout::LineOf(int index) const {
    const auto& lines = Lines();
    const auto after = std::upper_bound(lines.begin(), lines.end(), index,
                                        [](int value, const Line& line) { return value < line.Begin; });
    return int(std::max<qsizetype>(after - lines.begin() - 1, 0));
}

double TextLayout::Width() const {
    float width = 0;
    for (const Line& line : Lines()) width = std::max(width, line.Width);
    return width;
}

double TextLayout::Height() const { return Lines().last().Y + Lines().last().Height; }

QRectF TextLayout::CharacterBounds(int index) const {
    // The place behind the last character is allowed. There both edges fall on the same x, which
    // gives bounds without width.
    index = std::clamp(index, 0, int(FText.size()));
    return Bounds(index, index + 1).first();
}

QList<QRectF> TextLayout::Bounds(int begin, int end) const {
    // Comes before any use of FLines, which it fills if need be.
    const QTextLayout& shaped = Shaped();
    QList<QRectF> bounds;
    const int first = LineOf(begin);
    // The first line is taken even for an empty stretch, so the result has at least one entry, as
    // CharacterBounds needs.
    for (int i = first; i < FLines.size() && (i == first || FLines[i].Begin < end); ++i) {
        const Line& line = FLines[i];
        const QTextLine glyphs = shaped.lineAt(i);
        const double left = glyphs.cursorToX(std::max(begin, line.Begin));
        const double right = glyphs.cursorToX(std::min(end, line.Begin + line.Length));
        // In right-to-left words the end lies left of the beginning, hence the smaller edge and
        // the absolute width.
        bounds.append(QRectF(QPointF(std::min(left, right), line.Y), QSizeF(std::abs(right - left), line.Height)));
    }
    return bounds;
}

int TextLayout::CaretAt(QPointF point) const {
    const QTextLayout& shaped = Shaped();
    // Points above the text fall to the first line, points below it to the last.
    qsizetype i = 0;
    while (i + 1 < FLines.size() && point.y() >= FLines[i + 1].Y) ++i;
    return shaped.lineAt(int(i)).xToCursor(point.x());
}

int TextLayout::CharacterAt(QPointF point) const {
    const int caret = CaretAt(point);
    // The caret is the nearest boundary: on the right half of character 3 it is 4, on the left
    // half 3. So the character may be on either side of it.
    for (const int index : {caret - 1, caret})
        if (index >= 0 && index < FText.size() && CharacterBounds(index).contains(point)) return index;
    return -1;
}

QString TextLayout::LinkAt(QPointF point) const {
    const auto linked = [](const TextRuns::Run& run) { return run.Format.Link.has_value(); };
    // Spares texts without links the shaping that CharacterAt would cause.
    if (std::none_of(FRuns.All().begin(), FRuns.All().end(), linked)) return {};
    for (qsizetype i = 0; i + 1 < FLines.size(); ++i) { // what lies between two lines belongs to the upper one
        const double bottom = FLines[i].Y + FLines[i].Height;
        if (point.y() >= bottom && point.y() < FLines[i + 1].Y) point.setY(bottom - 1);
    }
    const int index = CharacterAt(point);
    return index < 0 ? QString() : FRuns.At(index).Link.value_or(QString());
}

double TextLayout::Margin() const { return FEffects ? TextHalo::Margin(*FEffects) : 0; }

void TextLayout::MakeGlyphs() const {
    // Uses the kept shape if there is one, else makes one for this call only. Either way FLines is
    // filled before it is read below.
    const std::unique_ptr<QTextLayout> made = FShaped ? nullptr : Shape();
    const QTextLayout& shaped = made ? *made : *FShaped;
    const auto stretches = Stretches(*this);
    FGlyphs = std::make_unique<Glyphs>();
    auto stretch = stretches.begin();
    for (int i = 0; i < FLines.size(); ++i) {
        const int begin = FLines[i].Begin, end = begin + FLines[i].Length;
        while (stretch->End <= begin && stretch + 1 != stretches.end()) ++stretch;
        for (auto each = stretch; each != stretches.end() && each->Begin < end; ++each) {
            // Cuts the stretch to the line: for a line [6, 12), stretches [4, 9) and [9, 20) give
            // [6, 9) and [9, 12).
            const int from = std::max(each->Begin, begin), to = std::min(each->End, end);
            Glyphs::Run run{shaped.glyphRuns(from, to - from), {}, *each->Format.Color, i};
            if (*each->Format.Underline) {
                const double left = shaped.lineAt(i).cursorToX(from), right = shaped.lineAt(i).cursorToX(to);
                // Grows with the font: a baseline at 28 gives 2 pixels, one at 12 the least, 1.
                const double thickness = std::max(std::round(FLines[i].Baseline / 14.0), 1.0);
                run.Underline = {left, FLines[i].Y + FLines[i].Baseline + thickness, right - left, thickness};
            }
            FGlyphs->Runs.append(run);
        }
    }
}

void TextLayout::Paint(QPainter& painter) const {
    if (!FGlyphs) MakeGlyphs();
    const TextEffects& effects = Effects();
    if (effects.Outline.isValid() || effects.Shadow.isValid())
        TextHalo::Paint(painter, effects, {0, 0, std::max(Width(), double(FWidth)), Height()}, [&](QPainter& shape) {
            for (const auto& run : FGlyphs->Runs) run.Paint(shape, QPen(Qt::black));
        });
    // The viewport in the text's own coordinates, to compare with its lines.
    const QRectF seen = painter.worldTransform().inverted().mapRect(QRectF(painter.viewport()));
    for (const auto& run : FGlyphs->Runs) {
        const Line& line = FLines[run.Line];
        // Leaves a line's height of slack on both sides for glyphs that reach out of their line.
        // At Y 100 and height 20, a line is skipped when the view ends above 80 or begins below
        // 140.
        if (line.Y - line.Height > seen.bottom() || line.Y + 2 * line.Height < seen.top()) continue; // scrolled away
        // A gradient replaces the colours of all runs.
        if (effects.GradientBegin.isValid()) {
            run.Paint(painter, QPen(Gradient(effects, line), 1));
            continue;
        }
        run.Paint(painter, Painted(run.Color));
    }
}
