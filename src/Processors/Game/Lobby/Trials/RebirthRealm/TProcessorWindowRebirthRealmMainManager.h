#pragma once

#include "Components/Standard/TUIPanel.h"
#include "Components/Standard/TUIShowItem.h"
#include "Logics/RebirthRealm/TRebirthRealmBaseData.h"

// Shows the panels of the rebirth realm, and tells its window what the player does there.
class TProcessorWindowRebirthRealmMainManager : public TUIPanel {
public:
    enum TPanel : qint32 { PANEL_Entry, PANEL_SixRebirth, PANEL_Stages, PANEL_DestinyCorona, PANEL_Realm, PANEL_Count };
    static constexpr qint32 CAPACITY_Sectors = 8;

    std::function<void()> OnClose, CloseFun, MC_GotoSixRebirthFun, MC_GotoDestinyCoronaFun, Chanllge_Btn, BeginFun,
        EndFun, UpgradeBtn;
    std::function<void(qint32 tier)> MC_GotoRebirthRealmFun;
    std::function<void(qint32 group)> Challenge_BtnFun, AutoBtnClickBack; // from 1
    std::function<void(DisplayNode* node, const QString& hint)> OnHint;
    std::function<QString(qint32 group)> OnQueryAutoHint;
    std::function<void()> TurntableTipMove, TurntableTipOut;
    std::function<void(TInventory&)> OnItemOver;
    std::function<void()> OnItemOut;

    void Construct(TUIComponent* window, DisplayContainer* clip, TRebirthRealmBaseData* data);
    void OpenPanelByIndex(qint32 panel, qint32 tier = -1); // the realm's groups are shown by tiers, from 0
    void UpdatePerform();                                  // once a frame
    void SixRebirthPanelUpdateManual();
    void CustomPanelUpdateManual();
    void DestinyCoronaPanelUpdateManual();
    void RebirthRealmPanelUpdateManual();
    void ChangeWaitStatus(bool waits); // for the answer to a fight
    void PointerTurntableStart(qint32 sector);
    void UpdateAutoBtnState() { RebirthRealmPanelUpdateManual(); }

private:
    static constexpr int CAPACITY_Group = 3; // groups of a tier, and stages of a group

    Skin Panel(TPanel panel) const { return In().In(u"MC_Panel_"_s, panel); }
    qint32 GroupOf(const Event& event, const QString& button) const;
    void TierOnClick(const Event& event);
    void GroupOnClick(const Event& event) { Challenge_BtnFun(GroupOf(event, u"Btn_Enter"_s)); }
    void AutoOnClick(const Event& event) { AutoBtnClickBack(GroupOf(event, u"Btn_Auto"_s)); }
    void ButtonOnClose() { OnClose(); }
    void ButtonOnBack() { CloseFun(); }
    void ButtonOnSixRebirth() { MC_GotoSixRebirthFun(); }
    void ButtonOnDestinyCorona() { MC_GotoDestinyCoronaFun(); }
    void ButtonOnFight() { Chanllge_Btn(); }
    void ButtonOnBegin() { BeginFun(); }
    void ButtonOnUpgrade() { UpgradeBtn(); }
    void TurntableOnMove() { TurntableTipMove(); }
    void TurntableOnOut() { TurntableTipOut(); }

    TRebirthRealmBaseData* FData = nullptr;
    qint32 FTier = 0;
    Ref<TUIShowItem> FStuff;
    bool FWaits = false;
    double FFrom = 0, FTo = 0; // the pointer's way, in degrees
    qint32 FTurnFrame = -1;    // -1: it stands
};
