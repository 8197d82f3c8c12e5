/*
 * Runs the window of the epic equipment trial: three tabs for fighting, making and casting, and a
 * panel where points are changed for pieces. The panels only report what was pressed; the
 * callbacks wired in SkinDispatch send the question, and the answer's handler brings the shared
 * trial data up to date before the panels are redrawn from it. Tabs, answers and mounting meet in
 * SwitchTab, which decides what shows and fills it. The panels exist only after SkinDispatch,
 * which is why Refresh and Unmount look at FClip first.
 */
#include "Processors/Game/Lobby/Trials/TransmigrationTrial/TProcessorTransmigrationTrial.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/VO/OrnamentRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_TRANSMIGRATIONTRIAL.h"

using namespace STRING_TRANSMIGRATIONTRIAL;

namespace {
constexpr quint32 RESOURCE_TransmigrationTrial = 0x07000000 + CONST_MODULES::MODULE_TransmigrationTrial;

TTransmigrationTrialData& Trial() { return *SLogicsCore->TransmigrationTrialData(); }
} // namespace

void TProcessorTransmigrationTrial::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_TransmigrationTrial);
    SetLooks(RESOURCE_TransmigrationTrial, u"MC_TransmigrationTrial"_s);
}

// The smithy casts pieces, too: its answers are its own as long as this is closed.
void TProcessorTransmigrationTrial::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    FQuestions.Hear(TransmigrationTrial::BaseInfo, [this](const TTrialInfo& info) { InfoCame(info); });
    FPacketRoutines.Register(TransmigrationTrial::Cast.Answers, [this](TPacket& packet) {
        // The tests stop at the first that holds, so a closed window doesn't even put the packet
        // to Succeeded.
        if (!FClip || !Visible() || !Succeeded(packet)) return;
        EffectGenerateText(STRING_GodCastSuss);
        Refresh();
    });
}

// The panels call OnItemOver and OnItemOut without testing them, and an empty std::function throws
// when called, so a new panel has to pass through here. It stays hidden until SwitchTab or
// ShowChangeView shows it.
template <class Panel> void TProcessorTransmigrationTrial::Add(Panel& panel) {
    panel.OnItemOver = [this](TInventory& item) { UIComponentsHintOnOver(item); };
    panel.OnItemOut = [this] { UIComponentsHintOnOut(); };
    panel.SetVisible(false);
}

void TProcessorTransmigrationTrial::SkinDispatch(const Skin& skin) {
    FTrial = Create<TProcessorWindowTransmigrationTrial>(this, skin.Clip(u"mc_Campaign"_s), skin.In(u"mc_Stage"_s));
    FTrial->OnFight = [this](quint32 stage) {
        FQuestions.Once(TransmigrationTrial::Challenge, stage, [this](const TTrialFought& fought) { Fought(fought); });
    };
    FTrial->OnSweep = [this](quint32 stage) {
        FQuestions.Once(TransmigrationTrial::Sweep, stage, [this](const TTrialSwept& swept) { Swept(swept); });
    };
    FTrial->OnReset = [this](quint32 campaign, qint32 price) {
        // The question leaves from Pay's callback and not from the press itself, so the chapter is
        // captured by value.
        Pay({.Cost = price}, [this, campaign] {
            FQuestions.Once(TransmigrationTrial::Reset, campaign, [this](quint32 reset) { WasReset(reset); });
        });
    };
    FTrial->ShowChangeView = [this] { ShowChangeView(); };
    FMakeEquip = Create<TProcessorWindowTransmigrationMakeEquip>(this, skin.Clip(u"mc_MakeEquip"_s));
    FMakeEquip->OnMake = [this](quint32 article) {
        FQuestions.Once(TransmigrationTrial::Make, article, [this] {
            EffectGenerateText(STRING_MakeSuss);
            Refresh();
        });
    };
    FMakeEquipAdvanced =
        Create<TProcessorWindowTransmigrationMakeEquipAdvanced>(this, skin.Clip(u"mc_MakeEquipAdvanced"_s));
    // Goes past FQuestions, because the answer is taken by the routine registered in
    // PacketRegisterRoutines.
    FMakeEquipAdvanced->OnCast = [](const TInventoryKey& piece) {
        SNetworkCore->PacketSendOnce(TransmigrationTrial::Cast.Asks, piece);
    };
    FChange = Create<TUIChange>(this, skin.Clip(u"mc_Change"_s));
    FChange->OnChange = [this](quint32 offer) {
        FQuestions.Once(TransmigrationTrial::Change, {offer, 1},
                        [this](const TTrialChanged& changed) { Changed(changed); });
    };
    Add(*FTrial);
    Add(*FMakeEquip);
    Add(*FMakeEquipAdvanced);
    Add(*FChange);

    FTab = Create<TUITab>(this);
    for (quint32 i = 0; i < CONST_TAB_MAX; ++i) FTab->SetTabByIndex(skin.Clip(u"tab_%1"_s.arg(i)), qint32(i));
    FTab->OnSwitch = [this](qint32 tab) { SwitchTab(quint32(tab)); };
    skin.Button<&TProcessorTransmigrationTrial::ProcessorClose>(u"btn_Close"_s);
    Overlayers().IsMeOrOthers = false;
    Overlayers().Tools_Help(skin.Button(u"btn_help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_TransmigrationTrial_help);
    FInformation = Create<TUIWindowInformation>(this);
    TUtilityUIWindow::SetupWindowInformation(FInformation);
    FInformation->Centre();
    FInformation->SetVisible(false);
}

void TProcessorTransmigrationTrial::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    if (arguments.BytesAvailable()) FCurTab = arguments.Read<quint32>();
    for (const auto& pendant : {u"MC_PendantLeft"_s, u"MC_PendantRight"_s})
        Skin(FClip, this).Clip(pendant)->GoToAndPlay(1);
    // The exchange empties FFoughtIn, so a fight opens its chapter once and not at every later
    // mounting. Show makes the trial page visible whatever the tab, so it has to come before
    // SwitchTab, which hides it again when FCurTab is 1 or 2.
    if (const quint32 chapter = std::exchange(FFoughtIn, 0)) FTrial->Show(chapter);
    SwitchTab(FCurTab);
    FTab->SetTabIndex(qint32(FCurTab));
}

// Puts the window back to its first tab and the list of chapters. FFoughtIn is left alone, so the
// chapter of a fight outlives the closing and is there for the next MountPerform.
void TProcessorTransmigrationTrial::Unmount() {
    TProcessorLobbyWindows::Unmount();
    if (FClip) {
        FTrial->RoleReset();
        FChange->SetVisible(false);
        FInformation->SetVisible(false);
    }
    FCurTab = 0;
}

// Only the page that shows is filled; the others catch up with the data when they are turned to.
// Calling it again with the same tab redraws it, which is what Refresh does.
void TProcessorTransmigrationTrial::SwitchTab(quint32 tab) {
    FCurTab = tab;
    FTrial->SetVisible(tab == 0);
    FMakeEquip->SetVisible(tab == 1);
    FMakeEquipAdvanced->SetVisible(tab == 2);
    if (tab == 0) FTrial->Update();
    if (tab == 1) FMakeEquip->Update();
    if (tab == 2) FMakeEquipAdvanced->SetSelectContext(FSelectContext);
}

void TProcessorTransmigrationTrial::Refresh() {
    if (FClip && Visible()) SwitchTab(FCurTab);
}

void TProcessorTransmigrationTrial::ShowChangeView() {
    FChange->Update();
    FChange->SetVisible(true);
}

// It glows as long as the player hasn't fought in any chapter.
void TProcessorTransmigrationTrial::CheckIcon() {
    ProcessorOnCheckIconStatus(CONST_SHORTCUTS::POSITION_Activity, CONST_SHORTCUTS::TYPE_Activity_EpicEquip,
                               !Trial().IsAttacked());
}

// --- The answers

void TProcessorTransmigrationTrial::SetStage(quint32 stage) {
    // The row's Location is the chapter's id. CurStageId is set outright, while HighestStageId
    // only grows: if 18 was reached before a reset, stage 11 afterwards gives 11 and 18.
    const auto row = FindRow<TEpicEquip_battle>(stage);
    if (!row) return;
    if (const auto campaign = Trial().GetTrialCampaignByCampaignId(row->Location)) {
        campaign->CurStageId = stage;
        campaign->HighestStageId = std::max(campaign->HighestStageId, stage);
    }
}

// The campaigns are replaced as a whole but the scores key by key, so a key that the answer
// doesn't name keeps its value.
void TProcessorTransmigrationTrial::InfoCame(const TTrialInfo& info) {
    Trial().TrialCampaignList = info.Campaigns;
    for (const TTrialScore& score : info.Scores) Trial().ScoreList[score.Key] = score.Score;
    Refresh();
    CheckIcon();
}

// The battle starts even if the stage has no row, but then nothing is booked. Gained is what the
// fight has added, hence the sum: 40 points and 5 gained make 45.
void TProcessorTransmigrationTrial::Fought(const TTrialFought& fought) {
    BattleStart({.BattleType = CONST_BATTLE::BattleType_TransmigrationTrial});
    const auto stage = FindRow<TEpicEquip_battle>(fought.Stage);
    if (!stage) return;
    FFoughtIn = stage->Location;
    SetStage(fought.Stage);
    Trial().ScoreList[fought.Gained.Key] += fought.Gained.Score;
    CheckIcon();
}

void TProcessorTransmigrationTrial::Swept(const TTrialSwept& swept) {
    SetStage(swept.Stage);
    const auto row = FindRow<TEpicEquip_battle>(swept.Stage);
    QStringList rewards;
    for (const TRewardPacket& reward : MergedRewards(swept.Rewards)) {
        // Points live in ScoreList and are added here; other rewards are only named in the text.
        if (reward.Type == TTransmigrationTrialData::TYPE_Point) Trial().ScoreList[reward.ID] += reward.Count;
        rewards += u"%1 *%2"_s.arg(STRING_COMMON::GetItemNameByType(reward.Type, qint32(reward.ID))).arg(reward.Count);
    }
    FInformation->SetText(TUtilityString::Format(STRING_REWARDINFO, row ? row->SStageID : 0) + rewards.join(u','));
    FInformation->SetVisible(true);
    Refresh();
    CheckIcon();
}

// With CurStageId at 0 the chapter's first stage is the next one again, and the raised count picks
// the next price: with prices 50 and 100, the first reset turns the price to 100 and the second
// leaves none. HighestStageId stays, so stages reached before can still be swept.
void TProcessorTransmigrationTrial::WasReset(quint32 reset) {
    if (const auto campaign = Trial().GetTrialCampaignByCampaignId(reset)) {
        campaign->CurStageId = 0;
        ++campaign->TodayResetTimes;
    }
    EffectGenerateText(STRING_ResetSuss);
    Refresh();
}

void TProcessorTransmigrationTrial::Changed(const TTrialChanged& changed) {
    // The answer carries what is left, so it is assigned and not subtracted: 45 points less 30
    // come as 15.
    Trial().ScoreList[changed.Score.Key] = changed.Score.Score;
    FTrial->Update();
    FChange->Update();
    EffectGenerateText(STRING_ChangeSuss);
}
