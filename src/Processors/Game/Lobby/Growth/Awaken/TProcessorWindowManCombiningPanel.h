#pragma once

#include "Processors/Game/Lobby/Common/TLobbyView.h"
#include "Processors/Game/Lobby/Growth/Awaken/TUIAwakenCells.h"

// Makes skills: the player chooses one, sees what it takes, and has it made.
class TProcessorWindowManCombiningPanel : public TLobbyView {
public:
    void Construct(TUIComponent* owner, DisplayContainer* clip, TOverlayers& tooltips);

    std::function<void(const TAwakenConfig& skill)> OnMake;

    void OpenThisPanel();    // whoever calls it updates
    void UpdateFenJieView(); // the bag has changed

private:
    void Choose(quint32 skill);
    void ButtonOnMake();

    Ref<TUIAwakenCells> FSkills, FSkill, FNeeds;
    Ptr<TextField> FName, FDescription, FCost;
    TUIButton FMake;
    quint32 FChosen = 0;
};
