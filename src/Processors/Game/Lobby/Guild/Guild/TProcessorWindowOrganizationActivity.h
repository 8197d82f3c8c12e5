#pragma once

#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Guild/Guild/TGuildWindow.h"

// The guild's technology, how it did in the defence of the city and in the war, and the beast that it has sealed.
class TProcessorWindowOrganizationActivity : public TGuildWindow {
public:
    enum : qint32 { TAB_Technology, TAB_BrindelGuard, TAB_FightPet, TAB_BrindelBattle, TAB_Count };

    std::function<void()> OnBtnDonateClick;
    std::function<void()> SetRoot, CloseCallPanelFatherin; // the question whether to call the beast: open, close

    void Perform_UIDispatch(TimelineClip* clip) override;
    void UpdateUI() override;
    void AskServer() override;
    void OnOrgActivityClick(qint32 tab); // opens it
    void ProcessorOnCloseCopy();         // the beast's fight is over
    void PopWindowOnOk();                // the player does call it

private:
    struct TTechnology {
        Ptr<TextField> Level, Effect, Cost;
        TUIButton Upgrade;
    };
    void TabOnSwitch(qint32 tab);
    void UpdateTechnology();
    void UpdateFightPet();
    void ButtonUpgradeOnClick(const Event& event);
    void ButtonDonateOnClick() { OnBtnDonateClick(); }
    void ButtonApplyOnClick();
    void ButtonCallOnClick() { SetRoot(); }

    Ref<TUITab> FTab;
    qint32 FTabIndex = TAB_Technology;
    Ptr<TimelineClip> FPages[TAB_Count];
    QList<TTechnology> FTechnologies;
    Ref<TUIList> FGuard, FBattleOrgs, FBattlePlayers;
    Ptr<TextField> FExploit, FWaves, FBossLevel, FCalled, FApplied;
    TUIButton FApply, FCall;
};
