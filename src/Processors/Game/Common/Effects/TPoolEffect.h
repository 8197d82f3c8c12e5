#pragma once

#include "Foundation/Pools/TPoolAutomatic.h"
#include "Processors/Game/Common/Effects/TEffectAnimation.h"
#include "Processors/Game/Common/Effects/TEffectText.h"

// The effects of one processor. Each stays under the parent that it was first made for.
class TPoolEffect : public TPoolAutomatic {
public:
    Ref<TEffectAnimationLinear> AcquireAnimationLinear(TUIComponent* parent);
    Ref<TEffectAnimationLinearCrossfade> AcquireAnimationLinearCrossfade(TUIComponent* parent);
    Ref<TEffectTextLinear> AcquireTextLinear(TUIComponent* parent);
    Ref<TEffectTextLinearCrossfade> AcquireTextLinearCrossfade(TUIComponent* parent);
    Ref<TEffectPuzzleBallistic> AcquirePuzzleBallistic(TUIComponent* parent);

protected:
    void RegisterClasses() override;
};
