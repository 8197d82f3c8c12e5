#pragma once

#include "Components/Standard/TUIShowItem.h"
#include "Logics/Characters/THero.h"
#include "Processors/Game/Lobby/Common/TLobbyView.h"

struct TSkillConfig;

// Awakens the active skill of a hero.
class TProcessorNinJaAwakeSkill : public TLobbyView {
public:
    void Construct(TUIComponent* owner, DisplayContainer* clip, Ref<TUIShowItem> cost);

    static Ptr<TSkillConfig> SkillOf(const THero& hero);
    static bool CanAwake(const THero& hero); // his skill has an awakening

    void SetHero(THero* hero); // or none

private:
    void ButtonAwakeOnClick();

    Held<THero> FHero;
    Ref<TUIShowItem> FCost;
    TUIButton FAwake;
};
