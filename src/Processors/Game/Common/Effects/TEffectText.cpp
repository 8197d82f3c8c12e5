/*
 * Shows a text through a painter that the effect makes for itself, and gives the floating kind its
 * shake. Construct makes the painter and the shake once; SetupResources and SetupMovement fill
 * them for each use, and Reset clears them for the next.
 */
#include "Processors/Game/Common/Effects/TEffectText.h"

namespace {
constexpr double ShakeBlur = 35;
constexpr double ShakeInTicks = 80, ShakeOutTicks = 100;
} // namespace

void TEffectText::Construct(TUIComponent* parent) {
    TEffect::Construct(parent);
    FRenderingPainterText = Create<TPainterTextEffect>(this);
}

// The coloured ranges are the text's own from here on: later texts don't change them.
void TEffectText::SetupResources(const QString& text, const TEffectTextParameters& parameters) {
    FSetupResources = !text.isEmpty();
    FRenderingPainterText->Font().Assign(parameters.Font());
    FRenderingPainterText->FontEffect().Assign(parameters.FontEffect());
    FRenderingPainterText->SetText(text);
    const auto last = quint32(text.size());
    for (qsizetype i = 0; i < parameters.EffectTextFormats().size(); ++i) {
        // A format without an index gets 0. Both ends are cut to the text: with 4 characters, 2 to
        // 9 becomes 2 to 4. This happens before the cast, so a huge unsigned end can't turn
        // negative.
        const quint32 begin = parameters.FormatsBeginIndex().value(i), end = parameters.FormatsEndIndex().value(i);
        FRenderingPainterText->SetTextFormat(parameters.EffectTextFormats()[i], qint32(std::min(begin, last)),
                                             qint32(std::min(end, last)));
    }
}

void TEffectText::Reset() {
    TEffect::Reset();
    FRenderingPainterText->SetText({});
    // The last user may have aligned the text differently, and the effect is used again.
    FAlignmentHorizontal = TAlignment::HORIZONTAL_Center;
    FAlignmentVertical = TAlignment::VERTICAL_Center;
}

void TEffectText::RenderingPerform() {
    FRenderingPainterText->Render({}, FAlignmentHorizontal, FAlignmentVertical);
    // This shifts the painter inside the effect; the effect's own place comes from
    // MovementPerform.
    FRenderingPainterText->Move(FRenderingPainterText->TextX(), FRenderingPainterText->TextY());
}

void TEffectTextLinearCrossfade::Construct(TUIComponent* parent) {
    TEffectText::Construct(parent);
    // The lambda reaches FShaking through this, so the sequence made below is there by the first
    // call.
    const auto step = [this](double from, double to, double ticks, Curves::Curve curve) {
        const auto tween = Create<Tween>(ticks, curve);
        tween->Run(this, from, to, [this](double blur) { Shake(blur); });
        FShaking->Append(tween);
    };
    FShaking = Create<MotionSequence>();
    // The blur rises from 0 to 35 in 80 ticks and falls back in 100, 180 in all.
    step(0, ShakeBlur, ShakeInTicks, Curves::CubicIn);
    step(ShakeBlur, 0, ShakeOutTicks, Curves::CubicOut);
}

void TEffectTextLinearCrossfade::Shake(double blur) {
    FilterList filters;
    // The second strength is 0, which keeps the blur sideways. At 0 the list stays empty and takes
    // the filter off.
    if (blur > 0) filters.append(Create<BlurFilter>(blur, 0.0));
    FRenderingPainterText->SetFilters(filters);
}

void TEffectTextLinearCrossfade::SetupMovement(const TCoordinate& source, qint32 referenceTick, qint32 fadeInTicks,
                                               qint32 fadeOutTicks, qint32 sustainTicks, double velocityX,
                                               double velocityY, qint32 pauseTicks, qint32 pauseSustainTicks,
                                               bool shakes, bool scales, bool parallel) {
    TEffectLinearCrossfade::SetupMovement(source, referenceTick, fadeInTicks, fadeOutTicks, sustainTicks, velocityX,
                                          velocityY, pauseTicks, pauseSustainTicks, scales);
    SetIsParallelOutput(parallel);
    if (shakes) FShaking->Start();
}

void TEffectTextLinearCrossfade::TerminateMovement() {
    SetVisible(false);
    // Render returns false from now on, and that makes the layer drop the effect. Reset lifts the
    // flag.
    FForciblyTerminate = true;
}

void TEffectTextLinearCrossfade::Reset() {
    TEffectText::Reset();
    // Halted first, or a running tween could set a new blur after it is cleared.
    FShaking->Halt();
    Shake(0);
}
