#pragma once

#include "Components/Standard/TUIHeroList.h"
#include "Processors/Game/Lobby/Common/TLobbyView.h"
#include "Processors/Game/Lobby/Growth/Awaken/TUIAwakenCells.h"

// Who uses which skill: each hero a common and a special one, out of the bag.
class TProcessorWindowManSkillPanel : public TLobbyView {
public:
    void Construct(TUIComponent* owner, DisplayContainer* clip, TOverlayers& tooltips);

    std::function<void(const THero& hero, quint32 skill, bool on)> OnUse;

    void OpenThisPanel(); // whoever calls it updates
    void UpdateView();

private:
    void SkillOnClick(quint32 skill);

    Ref<TUIHeroList> FHeros;
    Ref<TUIAwakenCells> FCommon, FSpecial, FBag;
};
