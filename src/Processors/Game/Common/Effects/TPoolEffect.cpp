/*
 * Names the effect classes that the pool keeps, and hands them out with one method for each class.
 * A new kind of effect needs both a registration and a method here.
 */
#include "Processors/Game/Common/Effects/TPoolEffect.h"

void TPoolEffect::RegisterClasses() {
    // Reset is virtual, so the pointer to TEffect's method still runs the override of each class,
    // which lets go of its texts, sequences and textures.
    RegisterClass<TEffectAnimationLinear, &TEffect::Reset>();
    RegisterClass<TEffectAnimationLinearCrossfade, &TEffect::Reset>();
    RegisterClass<TEffectTextLinear, &TEffect::Reset>();
    RegisterClass<TEffectTextLinearCrossfade, &TEffect::Reset>();
    RegisterClass<TEffectPuzzleBallistic, &TEffect::Reset>();
}

Ref<TEffectAnimationLinear> TPoolEffect::AcquireAnimationLinear(TUIComponent* parent) {
    return InstanceAcquire<TEffectAnimationLinear>(parent);
}

Ref<TEffectAnimationLinearCrossfade> TPoolEffect::AcquireAnimationLinearCrossfade(TUIComponent* parent) {
    return InstanceAcquire<TEffectAnimationLinearCrossfade>(parent);
}

Ref<TEffectTextLinear> TPoolEffect::AcquireTextLinear(TUIComponent* parent) {
    return InstanceAcquire<TEffectTextLinear>(parent);
}

Ref<TEffectTextLinearCrossfade> TPoolEffect::AcquireTextLinearCrossfade(TUIComponent* parent) {
    return InstanceAcquire<TEffectTextLinearCrossfade>(parent);
}

Ref<TEffectPuzzleBallistic> TPoolEffect::AcquirePuzzleBallistic(TUIComponent* parent) {
    return InstanceAcquire<TEffectPuzzleBallistic>(parent);
}
