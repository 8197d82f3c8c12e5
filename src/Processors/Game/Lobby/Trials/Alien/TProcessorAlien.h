/*
 * Declares the window's state and the arithmetic that turns tab and group into a level. FTabIndex
 * and FGroupIndex are the only record of what is selected; Level and JuniorHero derive the rest on
 * each call. FAlienData holds the aliens that both the drawing and the clicks consult.
 */
#pragma once

#include "Components/Standard/TUIHero.h"
#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Common/Previews/TPreviews.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Common/Widgets/TUIAskWatch.h"
#include "Processors/Game/Lobby/Trials/Alien/TProcessorAlienCapture.h"

// The alien invasion: junior and senior levels with aliens to beat on a map. Whoever has beaten a junior level can
// trade items for its hero.
class TProcessorAlien : public TProcessorLobbyWindows {
public:
    static constexpr qint32 CAPACITY_MC_Tabs = 4;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;

protected:
    void SkinDispatch(const Skin& skin) override;
    void AskServer() override;

private:
    enum TGroup : qint32 { GROUP_Junior, GROUP_Senior };

    // Levels count from 1, juniors first: tab 2 is level 3 for juniors and 2 + 1 + 4 = 7 for
    // seniors.
    qint32 Level() const { return FTabIndex + 1 + FGroupIndex * CAPACITY_MC_Tabs; }
    // Leaves the group out, so on senior tab 2 it still gives the hero of junior level 3.
    Ptr<const TAlien> JuniorHero() const { return FAlienData.GetAlienHerosByLevel(FTabIndex + 1); }
    void TabOnSwitch(qint32 tab);
    void GroupOnSwitch(qint32 group);
    void Update();
    void UpdateHero();

    void Fight(qint32 alien);
    void CaptureOnClick(qint32 alien);
    void ButtonOnSaodang();
    void ButtonOnSweep();
    void ButtonOnJihuo();
    void ButtonOnShow();
    void ButtonOnNinja();

    // No tab has index -1, so the first switch always passes the check in TabOnSwitch.
    qint32 FTabIndex = -1, FGroupIndex = GROUP_Junior;
    TAlienData FAlienData;
    Ref<TUITab> FTab, FGroupTab;
    Ref<TProcessorAlienCapture> FCapture;
    Ref<TUIHero> FHero;
    TUIAskWatch FAskWatch;
    TPreviews FPreviews;
    TUIButton FSaodang, FSweep, FJihuo;
    Ptr<TextField> FNeedNum, FCount, FItenName, FUnlock;
};
