#pragma once

#include "Processors/Game/Battle/Character/TActive.h"

// Says who stands there, beside the pointer: his profession, his health, his talent and his skill.
class TGroupMonsterTip {
public:
    void Show(TUIComponent* scene, TActive& role, bool own = false); // own: one of the player's heroes
    void Hide();

private:
    void Fill(const TActive& role, bool own);

    Weak<TUIComponent> FScene;
    Ref<DisplayContainer> FClip;
    Weak<TActive> FRole;
};
