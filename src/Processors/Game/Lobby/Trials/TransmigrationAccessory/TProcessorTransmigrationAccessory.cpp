/*
 * Runs the accessory trial's window: it builds four pages, shows one at a time and turns their
 * clicks into questions to the server. Answers about campaigns are written into the data kept by
 * SLogicsCore, which the pages read again when they are updated. SkinDispatch has to fill the
 * pages before a tab can show, and UpdatePage redraws only the page in front. Campaign packets can
 * come while the window is closed; they still change the data and the lobby icon.
 */
#include "Processors/Game/Lobby/Trials/TransmigrationAccessory/TProcessorTransmigrationAccessory.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_TRANSMIGRATIONACCESSORY.h"

using namespace CONST_SHORTCUTS;
using namespace STRING_TRANSMIGRATIONACCESSORY;

namespace {
constexpr quint32 RESOURCE_TransmigrationAccessory = 0x07000000 + CONST_MODULES::MODULE_TransmigrationAccessory;
} // namespace

void TProcessorTransmigrationAccessory::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_TransmigrationAccessory);
    SetLooks(RESOURCE_TransmigrationAccessory, u"MC_TransmigrationAccessory"_s);
}

TTransmigrationAccessoryData& TProcessorTransmigrationAccessory::Data() {
    return *SLogicsCore->TransmigrationAccessoryData();
}

void TProcessorTransmigrationAccessory::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    // The list is replaced whole. The icon is checked even when the window is hidden, since it is
    // seen from outside.
    FQuestions.Hear(AccessoryTrial::Campaigns, [this](const QList<TAccessoryCampaign>& campaigns) { // the start asks
        Data().SetAccessoryCampaignList(campaigns);
        if (Visible()) UpdatePage();
        CheckIcon();
    });
}

void TProcessorTransmigrationAccessory::SkinDispatch(const Skin& skin) {
    using T = TProcessorTransmigrationAccessory;
    // FPages takes plain pointers by tab number; UpdatePage goes through them all without a null
    // test, so each tab needs its page.
    const auto add = [&](TTab tab, const Ref<TTransmigrationAccessoryPage>& page) {
        page->OnItemOver = [this](TInventory& item) { UIComponentsHintOnOver(item); };
        page->OnItemOut = [this] { UIComponentsHintOnOut(); };
        FPages[tab] = page.Get();
    };
    const auto campaigns = Create<TProcessorWindowTransmigrationAccessory>(this, skin.Clip(u"mc_Campaigns"_s));
    campaigns->OnChallenge = Bind<&T::Challenge>(this);
    campaigns->OnAutoFight = Bind<&T::AutoFight>(this);
    campaigns->OnReset = Bind<&T::Reset>(this);
    add(TAB_Campaigns, campaigns);
    // One page class serves two tabs; the last argument chooses between ordinary and advanced
    // recipes.
    const auto make = Create<TProcessorWindowTransmigrationAccessoryMake>(this, skin.Clip(u"mc_MakeEquip"_s), false);
    make->OnMake = [this, page = make.Get()](quint32 article) {
        Make(AccessoryTrial::Make, page, article, STRING_MakeSuccess);
    };
    add(TAB_Make, make);
    const auto upgrade = Create<TProcessorWindowTransmigrationAccessoryUpgrade>(this, skin.Clip(u"mc_Upgrade"_s));
    upgrade->OnUpgrade = Bind<&T::Upgrade>(this);
    add(TAB_Upgrade, upgrade);
    const auto advanced =
        Create<TProcessorWindowTransmigrationAccessoryMake>(this, skin.Clip(u"mc_MakeEquipAdvanced"_s), true);
    advanced->OnMake = [this, page = advanced.Get()](quint32 article) {
        Make(AccessoryTrial::MakeAdvanced, page, article, STRING_MakeAdvancedSuccess);
    };
    add(TAB_MakeAdvanced, advanced);

    // Made after the pages, because UpdatePage takes a set FTab as the sign that FPages is filled.
    FTab = Create<TUITab>(this);
    // The clips tab_0 to tab_3 follow the order of TTab.
    for (qint32 i = 0; i < CONST_TAB_MAX; ++i) FTab->SetTabByIndex(skin.Clip(u"tab_%1"_s.arg(i)), i);
    FTab->OnSwitch = Bind<&T::SetTabVisble>(this);
    skin.Button<&T::ProcessorClose>(u"btn_Close"_s);
    Overlayers().IsMeOrOthers = false;
    Overlayers().Tools_Help(skin.Button(u"btn_help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_70170096);
    FInformation = Create<TUIWindowInformation>(this);
    FInformation->Centre();
    TUtilityUIWindow::SetupWindowInformation(FInformation);
}

void TProcessorTransmigrationAccessory::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // The tab is optional in the arguments; without it FTabIndex stands, which Unmount has put
    // back to the campaigns.
    const quint32 tab = arguments.BytesAvailable() ? arguments.Read<quint32>() : quint32(FTabIndex);
    // The number is unsigned, so one comparison covers the range: 2 opens the upgrades, 4 or more
    // falls back to the campaigns.
    SetTabVisble(tab < CONST_TAB_MAX ? qint32(tab) : qint32(TAB_Campaigns));
    FTab->SetTabIndex(FTabIndex);
    for (const QString& pendant : {u"MC_PendantLeft"_s, u"MC_PendantRight"_s})
        Skin(FClip.Get(), this).Clip(pendant)->GoToAndPlay(1);
}

void TProcessorTransmigrationAccessory::Unmount() {
    TProcessorLobbyWindows::Unmount();
    FTabIndex = TAB_Campaigns;
}

// Does not check the range: the number indexes FPages directly, so callers must pass a valid tab.
void TProcessorTransmigrationAccessory::SetTabVisble(qint32 tab) {
    FTabIndex = tab;
    UpdatePage();
}

// Hidden pages are not redrawn and may be out of date; switching to one comes through here and
// updates it.
void TProcessorTransmigrationAccessory::UpdatePage() {
    if (!FTab) return;
    for (qint32 i = 0; i < CONST_TAB_MAX; ++i) FPages[i]->SetVisible(i == FTabIndex);
    FPages[FTabIndex]->Update();
}

// The icon's status is true as long as IsAttacked() is false.
void TProcessorTransmigrationAccessory::CheckIcon() {
    ProcessorOnCheckIconStatus(POSITION_Activity, TYPE_Activity_TransmigrationAccessory, !Data().IsAttacked());
}

// --- Campaigns

void TProcessorTransmigrationAccessory::Reached(quint32 stage) {
    const auto row = FindRow<TNewornament_battle>(stage);
    if (!row) return;
    if (const auto campaign = Data().GetAccessoryCampaignByCampaignId(row->Location)) {
        campaign->CurStageId = stage;
        // A reset sets CurStageId back but not the best: with a best of 12, winning stage 5 again
        // gives 5 and 12.
        campaign->BestStageId = std::max(campaign->BestStageId, stage);
    }
    CheckIcon();
}

void TProcessorTransmigrationAccessory::Challenge(quint32 stage) {
    // The stage to record is the one in the answer, not the one that was asked for.
    FQuestions.Once(AccessoryTrial::Challenge, stage, [this](quint32 reached) {
        BattleStart({CONST_BATTLE::BattleType_TransmigrationAccessory});
        Reached(reached);
    });
}

void TProcessorTransmigrationAccessory::AutoFight(quint32 stage) {
    FQuestions.Once(AccessoryTrial::AutoFight, stage, [this](const TAccessorySwept& swept) { Swept(swept); });
}

// Records the stage, then lists the rewards as text and redraws the page, as the next stage has
// moved on.
void TProcessorTransmigrationAccessory::Swept(const TAccessorySwept& swept) {
    Reached(swept.StageId);
    QList<TFixedAward> awards;
    for (const TRewardPacket& reward : MergedRewards(swept.Rewards))
        awards += TFixedAward{quint32(reward.Type), reward.ID, reward.Count};
    const TInventories items = RowItems::Make(awards);
    QStringList names;
    // Three of A and two of B become "A *3,B *2" once joined.
    for (qint32 i = 0; i < items.Count(); ++i)
        names += items.GetInventoryByIndex(i)->Name + u" *"_s + QString::number(items.GetInventoryByIndex(i)->Quantity);
    const auto stage = FindRow<TNewornament_battle>(swept.StageId);
    FInformation->SetText(TUtilityString::Format(STRING_REWARDINFO, stage ? stage->SStageID : 0) + names.join(u','));
    FInformation->SetVisible(true);
    UpdatePage();
}

void TProcessorTransmigrationAccessory::Reset(quint32 campaign, qint32 gold) {
    // Until the answer comes TodayResetTimes has not risen, so the price handed in would still be
    // that of the reset under way.
    if (FQuestions.Waits(AccessoryTrial::Reset)) return; // for the next price
    TPurchase purchase{.Cost = gold};
    purchase.Text = FORMAT_AskReset.Arg(gold);
    // The question goes out only from the callback of Pay.
    Pay(purchase, [this, campaign] {
        FQuestions.Once(AccessoryTrial::Reset, campaign, [this](quint32 reset) {
            if (const auto known = Data().GetAccessoryCampaignByCampaignId(reset)) {
                // With 0 the campaign starts at its first stage again. BestStageId stays, which is
                // what opens the automatic fight for stages won before.
                known->CurStageId = 0;
                // Moves ResetPrice on to the next entry of the price list.
                ++known->TodayResetTimes;
            }
            EffectGenerateText(STRING_ResetSuss);
            UpdatePage();
        });
    });
}

// --- The workshop

template <class E> void TProcessorTransmigrationAccessory::Make(const E& exchange,
                                                                TProcessorWindowTransmigrationAccessoryMake* page,
                                                                quint32 article, const QString& success) {
    // Locks the make buttons of this page until Over unlocks them. Both calls redraw the page, so
    // the unlocking also counts the materials anew.
    page->SetMaking(true);
    FQuestions.Ask(exchange, article, [this, success] { EffectGenerateText(success); }).Over([page] {
        page->SetMaking(false);
    });
}

void TProcessorTransmigrationAccessory::Upgrade(TInventory& item) {
    FQuestions.Once(AccessoryTrial::Levelup, TInventoryKey(item), [this] {
        // Names the upgrade page itself, as the player may have turned to another tab by the time
        // of the answer.
        FPages[TAB_Upgrade]->Update();
        EffectGenerateText(STRING_UpgradeSuccess);
    });
}
