#pragma once

#include "Components/Standard/TUIHero.h"
#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUIPanel.h"
#include "Processors/Game/Lobby/Trials/Tower/TowerPackets.h"

// The towers, with a way into those that are open.
class TProcessorWindowTower : public TUIPanel {
public:
    std::function<void(qint32 index)> EnterLevelOnClick; // among the open ones, from 0

    void Construct(TUIComponent* window, DisplayContainer* clip);
    void Update(const TTowerData& towers);

private:
    Ref<TUIList> FTowers;
};

// One tower: the floor that comes next, with its guard.
class TProcessorWindowTowerLevel : public TUIPanel {
public:
    std::function<void()> OnClose, ChallengeOnClick, AutoChallengeOnClick, BuyHPTimesOnClick;

    void Construct(TUIComponent* window, DisplayContainer* clip, Ref<TUIShowItem> awards);
    void Update(TTowerData& towers, qint32 index, bool won = false); // won: the guard of the floor is still there
    void UpdateHP(const TTowerData& towers);
    void PlayAutoTime();             // the player's heroes have explored
    void PlayeEffectRoleDisappear(); // the guard that has lost goes, and the next floor shows

private:
    void ShowFloor(qint32 number); // from 0
    void ShowNext() { ShowFloor(FTower.Climbed()); }

    void ButtonOnClose() { OnClose(); }
    void ButtonOnChallenge() { ChallengeOnClick(); }
    void ButtonOnExplore() { AutoChallengeOnClick(); }
    void ButtonOnBuy() { BuyHPTimesOnClick(); }

    TTower FTower;
    quint32 FPlayerHP = 0, FFreeExploreTimes = 0;
    Ref<TUIHero> FGuard;
    Ref<TUIShowItem> FAwards;
    Ptr<DisplayNode> FExplored;
    TUIButton FChallenge, FExplore;
};
