/*
 * Shows floating texts on a layer of their own. ImportText takes an effect from the pool, settles
 * its look and movement, lets MakeRoom push the older texts up or end them, and then adds it as
 * the newest. The layer is kept in order of age, and MakeRoom relies on that when it walks back
 * from the end.
 */
#include "Processors/Game/Effects/TProcessorRootEffect.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Platform/Display/Stage.h"

namespace {
constexpr qint32 RowHeight = 30;
} // namespace

void TProcessorRootEffect::Construct(TUIComponent* parent) {
    TProcessorEffect::Construct(parent);
    SetTakesPointer(false);
    FTextParameters.Font().SetColor(CONST_EFFECT::COLOR_EffectText);
}

void TProcessorRootEffect::ConstructEffectLayers() {
    TProcessorEffect::ConstructEffectLayers();
    FLayerText = ConstructEffectLayer();
}

void TProcessorRootEffect::ImportText(const QString& text, const TEffectTextParameters* textParameters,
                                      const TEffectCoordinateParameters* coordinateParameters, quint32 rows) {
    const auto last = dynamic_cast<TEffectText*>(FLayerText->GetEffectByIndex(FLayerText->Count() - 1).Get());
    if (Stage::Main().IsClickedAgain() && last && last->ResourcesText() == text) return; // the first half has told it
    const auto effect = Pool()->AcquireTextLinearCrossfade(this);
    effect->SetupResources(text, textParameters ? *textParameters : FTextParameters);

    // Shared by all texts, so it is overwritten as a whole each time, or a text would inherit the
    // movement of the one before.
    auto& motion = FEffectCoordinateParameters;
    if (coordinateParameters) {
        motion.Assign(*coordinateParameters);
    } else {
        motion.Reset();
        motion.SetCoordinateSource({COORDINATE_TextX, COORDINATE_TextY});
    }
    // Has to come before Add: MakeRoom takes the last text in the layer for the nearest older one.
    MakeRoom(motion.Y(), rows, effect->TextHeight());
    effect->SetupMovement(motion.CoordinateSource(), STimingCore->TickCount(), motion.FadeInTicks(),
                          motion.FadeOutTicks(), motion.SustainTicks(), motion.VelocityX(), motion.VelocityY(),
                          motion.PauseTicks(), motion.PauseSustainTicks(), motion.IsShakeEffect(), motion.IsScale(),
                          motion.IsParallelOutput());
    FLayerText->Add(effect);
}

// From the newest text up, each centred on its line: one of several lines takes more room. One that does not take part
// shields all that are older.
void TProcessorRootEffect::MakeRoom(double y, quint32 rows, qint32 height) {
    for (qint32 row = 1; row <= FLayerText->Count(); ++row) {
        auto& text =
            dynamic_cast<TEffectTextLinearCrossfade&>(*FLayerText->GetEffectByIndex(FLayerText->Count() - row));
        if (!text.IsParallelOutput()) return;
        // Texts beyond `rows` end, the others move up from the one below. With y at 300 and a new
        // text 20 high, an older one of 20 goes to 270, as RowHeight is the least step; one of 60
        // above it goes (20 + 60) / 2 = 40 further, to 230.
        if (quint32(row) > rows) text.TerminateMovement();
        else text.SetSourceY(y -= std::max(RowHeight, (height + text.TextHeight()) / 2));
        height = text.TextHeight();
    }
}
