#pragma once

#include "Processors/TProcessorGame.h"

class TProcessorLobbyModule;

// Softens the appearance of what the lobby opens: a plate comes out of black, a window fades in.
class TEffectTransition : public TProcessorGame {
public:
    void Construct(TUIComponent* parent);
    void SetEffectByDisplayObject(TProcessorLobbyModule* object); // of several in one frame, the last counts

protected:
    void AffairRegisterRoutines() override;

private:
    enum : quint32 { AFFAIRID_EffectTransition = 0xFFF00000 };
    void AffairPerform_EffectTransition();
    void TransitionOnEnd();

    Ref<DisplayContainer> FTransitionSimpleLayer;
    Weak<TProcessorLobbyModule> FTarget;
};
