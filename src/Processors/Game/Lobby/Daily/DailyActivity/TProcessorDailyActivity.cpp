/*
 * Shows the scheduled group events on tabs, lets the player enter an open one, and sells automatic
 * participation in some. Statuses come in through SLobbyNews and are kept by event type, while the
 * window thinks in tabs; TypeOf leads from one to the other. SetActivityStatus and
 * UpdateAutoHangUpStatus store the news even while the window is closed, and UpdateUI draws the
 * current tab from what is stored. The same statuses decide which tab opens first and whether the
 * lobby icon is on.
 */
#include "Processors/Game/Lobby/Daily/DailyActivity/TProcessorDailyActivity.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/ActivityRows.h"
#include "Logics/DatebaseVO/VO/SignInRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/VipRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Account/Service/TProcessorAutoHangUp.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Guild/FightPet/TProcessorFightPet.h"
#include "Processors/Game/Lobby/Guild/OrganizationalWar/TProcessorOrganizationalWar.h"
#include "Processors/Game/Lobby/Guild/TraitorAttack/TProcessorTraitorAttack.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_ORGANIZATIONALWAR.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_DAILYACTIVITY.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;
using namespace CONST_ORGANIZATION;
using namespace CONST_SHORTCUTS;
using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_DAILYACTIVITY;

namespace {
constexpr quint32 RESOURCE_DailyActivity = 0x070000C0;
// Indexed by tab, so the order has to fit the tabs, TAB_Clans and TAB_TraitorAttack, and the table
// rows from ID_Database_Start on.
constexpr quint32 TYPES[] = {TYPE_ORGACTIVITY_PELMOR,       TYPE_ORGACTIVITY_TESSAL,
                             TYPE_ORGACTIVITY_OLVAR,        TYPE_ORGACTIVITY_BRINDELBATTLE,
                             TYPE_ORGACTIVITY_BRINDELGUARD, TYPE_ORGACTIVITY_TRAITORATTACK};

// Countries count from 1 and tabs from 0: country 2 has tab 1.
qint32 OwnTab() { return qint32(SLogicsCore->Character()->Country) - 1; } // -1: he has no clan yet
bool IsOpen(quint32 status) { return status == STATUS_ORGACTIVITY_SignUp || status == STATUS_ORGACTIVITY_Battle; }
} // namespace

void TProcessorDailyActivity::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(RESOURCE_DailyActivity, u"MC_DailyActivity"_s);
    // Heard from construction on, not from opening, because the icon and the first tab depend on
    // statuses that came before.
    SLobbyNews->Activity.Hear<&TProcessorDailyActivity::SetActivityStatus>(this);
    SLobbyNews->AutoJoin.Hear<&TProcessorDailyActivity::UpdateAutoHangUpStatus>(this);
}

quint32 TProcessorDailyActivity::TypeOf(qint32 tab) { return TYPES[tab]; }

void TProcessorDailyActivity::SkinDispatch(const Skin& skin) {
    const auto count = qint32(AllRows<TDailyActivity>().size());
    FTab = Create<TUITab>(this);
    for (qint32 i = 0; i < MAX_COUNT; ++i) {
        FTab->SetTabByIndex(skin.Clip(u"mc_tab_%1"_s.arg(i)), i);
        skin.Clip(u"MC_AutoSign_%1"_s.arg(i), FSigns[i]);
        // Tabs without a row in the table are hidden: with four rows, tabs 4 and 5 go.
        if (i >= count) FTab->SetTabHideByIndex(i);
    }
    FTab->OnSwitch = [this](qint32) { UpdateUI(); };
    skin.Clip(u"mc_bg"_s, FPictures);
    skin.Text(u"mc_baseInfo/tf_name"_s, FName);
    skin.Text(u"mc_baseInfo/tf_timeDesc"_s, FTimeDesc);
    skin.Text(u"mc_baseInfo/tf_time"_s, FTime);
    skin.Text(u"tf_desc"_s, FDesc);
    skin.Text(u"tf_awardDesc"_s, FAwardDesc);
    skin.Text(u"tf_autojoining"_s, FAutoJoining);
    skin.Button<&TProcessorDailyActivity::OnFunctionBtnClick>(u"btn_join"_s, FJoin);
    skin.Text(u"mc_joinConfig/tf_vipConfig"_s, FVipConfig);
    skin.Clip(u"mc_joinConfig/mc_autoJoin"_s, FAutoJoin);
    skin.Text(u"mc_joinConfig/mc_autoJoin/tf_hint"_s, FJoinHint);
    skin.Button<&TProcessorDailyActivity::SelectOnClick>(u"mc_joinConfig/mc_autoJoin/Btn_AutoJoin"_s, FAutoJoinButton);
    skin.Button<&TProcessorDailyActivity::ProcessorClose>(u"btn_close"_s);
    Overlayers().Tools_Help(skin.Button(u"btn_help"_s).Get(), HELPTIPS_DAILYACTIVITION);

    // Looks for the first row, in table order, that allows automatic joining; its level is named
    // in the notice to those who may not use it.
    quint32 level = 0;
    for (const TVipConfig* row : AllRows<TVipConfig>()) {
        level = row->Identifier();
        if (row->AutoJoinActivity != 0) break;
    }
    FVipConfig->SetText(TUtilityString::Format(STRING_VipOpen, level));
}

void TProcessorDailyActivity::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // Opens on an event that can be joined, or on the first tab when GetDailyActivity returns -1.
    FTab->SetTabIndex(std::max(0, GetDailyActivity()));
    UpdateUI();
}

void TProcessorDailyActivity::AskServer() {
    if (GetDailyActivity() < 0) // he may have grown into the events since he came in
        SNetworkCore->PacketSend(PACKETID_CS_Organization_ActivityStatusReq);
    if (const auto automatic = Feature<TProcessorAutoHangUp>()) automatic->StatusReq();
}

void TProcessorDailyActivity::Unmount() {
    // There are no tabs before the looks have been dispatched.
    if (FTab) FTab->StopGlow();
    TProcessorLobbyWindows::Unmount();
}

// How they stand.

void TProcessorDailyActivity::SetActivityStatus(quint32 type, quint32 status) {
    // The array ends just before TYPE_ORGACTIVITY_AnimalSeal, so that type and higher ones have no
    // place in it.
    if (type >= FActivityStatusVect.size()) return; // the sealed beast is the guild's own affair
    FActivityStatusVect[type] = status;
    // One message stands for the battles of all the clans. It is copied to their three types,
    // which must be consecutive from PELMOR on, and also stays under its own type, where
    // UpdateAutoJoin reads it.
    if (type == TYPE_ORGACTIVITY_PETBATTLE)
        for (qint32 clan = 0; clan < TAB_Clans; ++clan) FActivityStatusVect[TYPE_ORGACTIVITY_PELMOR + clan] = status;
    if (Visible()) UpdateUI();
    if (status == STATUS_ORGACTIVITY_End) { // for these nobody else says so
        const auto traitors = Feature<TProcessorTraitorAttack>();
        const auto war = Feature<TProcessorOrganizationalWar>();
        if (type == TYPE_ORGACTIVITY_TRAITORATTACK && traitors) traitors->TraitorAttackEnd();
        if (type == TYPE_ORGACTIVITY_BRINDELBATTLE && war) war->WarEnd();
    }
    // The icon follows all events together: one that ends leaves it on while another is still
    // open.
    ProcessorOnCheckIconStatus(POSITION_Activity, TYPE_Activity_DailyActivity, GetDailyActivity() >= 0);
}

// Goes through the tabs in a fixed order and takes the first open one. If that is a clan's, the
// player's own clan comes first while it is in battle: with tabs 0 and 1 open and his own tab 1
// fighting, the search stops at 0 but returns 1.
qint32 TProcessorDailyActivity::GetDailyActivity() const {
    const qint32 own = OwnTab();
    for (const qint32 tab : {4, 3, 0, 1, 2, 5}) { // by the numbers of their types
        if (!IsOpen(StatusOf(tab))) continue;
        return tab < TAB_Clans && own >= 0 && StatusOf(own) == STATUS_ORGACTIVITY_Battle ? own : tab;
    }
    return -1;
}

// While the player's own clan fights he can't go to another one's.
bool TProcessorDailyActivity::CheckStatusIsBtn() const {
    // Without a clan own is -1, and then no clan's tab is barred for this reason.
    const qint32 tab = FTab->TabIndex(), own = OwnTab();
    if (tab < TAB_Clans && tab != own && own >= 0 && StatusOf(own) == STATUS_ORGACTIVITY_Battle) return false;
    return IsOpen(StatusOf(tab));
}

void TProcessorDailyActivity::UpdateUI() {
    // News can come before the looks are loaded; the fields below would not exist yet.
    if (!IsResourcesLoadCompleted()) return;
    const qint32 tab = FTab->TabIndex();
    // Tab 0 has row 70200001, tab 5 row 70200006.
    const auto row = FindRow<TDailyActivity>(ID_Database_Start + quint32(tab));
    if (!row) return;
    // Frames count from 1, tabs from 0.
    FPictures->GoToAndStop(tab + 1);
    FName->SetText(row->ActivityName);
    FTimeDesc->SetText(row->ActivityTimeVect.value(0));
    FTime->SetText(row->ActivityTimeVect.value(1));
    FDesc->SetText(row->ActivityDescription);
    FAwardDesc->SetText(row->ActivityRewards);
    // The status is itself the index of the caption, so a new status needs an entry in that list.
    FJoin.SetCaption(STRING_COMMON::STRING_ButtonStateVect[StatusOf(tab)]);
    FJoin.SetEnabled(CheckStatusIsBtn());
    // Done for all tabs, as the news may concern one that isn't shown.
    for (qint32 i = 0; i < MAX_COUNT; ++i) {
        if (IsOpen(StatusOf(i))) FTab->StartTabShowGlowByIndex(i);
        else FTab->StopTabShowGlowByIndex(i);
    }
    UpdateAutoJoin();
}

// Going there.

void TProcessorDailyActivity::OnFunctionBtnClick() {
    const quint32 type = TypeOf(FTab->TabIndex());
    const auto war = Feature<TProcessorOrganizationalWar>();
    // While sign-up runs, the button sends the sign-up command instead of entering. Without the
    // war's processor it falls back to entering.
    if (type == TYPE_ORGACTIVITY_BRINDELBATTLE && FActivityStatusVect[type] == STATUS_ORGACTIVITY_SignUp && war)
        war->CommandRequest(CONST_ORGANIZATIONALWAR::CommandID_SignUp, 0);
    else EnterActivity(type);
    ProcessorClose();
}

// Sends the request to enter and looks at no status; OnFunctionBtnClick relies on the button
// having been disabled by UpdateUI. A type not listed here does nothing.
void TProcessorDailyActivity::EnterActivity(quint32 type) {
    switch (type) {
    case TYPE_ORGACTIVITY_PELMOR:
    case TYPE_ORGACTIVITY_TESSAL:
    case TYPE_ORGACTIVITY_OLVAR:
        // The clan's number counts from 1: PELMOR gives 1, PELMOR + 2 gives 3.
        return TProcessorFightPet::EnterFightPetReq(quint8(type - TYPE_ORGACTIVITY_PELMOR + 1));
    case TYPE_ORGACTIVITY_BRINDELBATTLE:
        return SNetworkCore->PacketSend(PACKETID_CS_Enter_OrganizationWar);
    case TYPE_ORGACTIVITY_BRINDELGUARD:
        return SNetworkCore->PacketSend(PACKETID_CS_Enter_CityDefend);
    case TYPE_ORGACTIVITY_TRAITORATTACK:
        return SNetworkCore->PacketSend(PACKETID_CS_Enter_TraitorAttack);
    }
}

// Being represented.

void TProcessorDailyActivity::UpdateAutoHangUpStatus(const QList<bool>& joined) {
    FAutoHangUpStatusVec = joined;
    if (Visible()) UpdateUI();
}

// Decides what the current tab says about being represented. The clan tabs share one entry, one
// price and one status, the traitor attack has its own, and the other tabs offer nothing. Players
// whose VIP level doesn't allow it see the level needed in place of the button.
void TProcessorDailyActivity::UpdateAutoJoin() {
    const TCharacter& character = *SLogicsCore->Character();
    const qint32 tab = FTab->TabIndex();
    const bool clan = tab < TAB_Clans, offered = clan || tab == TAB_TraitorAttack;
    const auto vip = FindRow<TVipConfig>(character.VipLevel());
    const bool allowed = vip && vip->AutoJoinActivity != 0;
    // value() answers false beyond the end, so a list that hasn't come yet counts as not joined.
    const auto joins = [this](qint32 index) { return FAutoHangUpStatusVec.value(index); };
    const bool joined =
        offered && joins(clan ? TProcessorAutoHangUp::INDEX_PetBattle : TProcessorAutoHangUp::INDEX_TraitorAttack);
    // Clan tabs ask the common pet battle status here, not that of the clan shown.
    const bool runs = FActivityStatusVect[clan ? TYPE_ORGACTIVITY_PETBATTLE : TYPE_ORGACTIVITY_TRAITORATTACK] ==
                      STATUS_ORGACTIVITY_Battle;
    // While this holds, the text about automatic joining takes the place of the join button.
    const bool represented = allowed && joined && StatusOf(tab) == STATUS_ORGACTIVITY_Battle;

    for (qint32 i = 0; i < MAX_COUNT; ++i)
        FSigns[i]->SetVisible(
            allowed && (i < TAB_Clans ? joins(TProcessorAutoHangUp::INDEX_PetBattle)
                                      : i == TAB_TraitorAttack && joins(TProcessorAutoHangUp::INDEX_TraitorAttack)));
    FVipConfig->SetVisible(offered && !allowed);
    // Hidden until the server has told who has joined. On another clan's tab it shows only while
    // the battle runs or the player is represented there.
    FAutoJoin->SetVisible(offered && allowed && !FAutoHangUpStatusVec.isEmpty() &&
                          (!clan || tab == OwnTab() || represented || runs));
    // Joining is possible once, and only before the battle starts.
    FAutoJoinButton.SetEnabled(!joined && !runs);
    FAutoJoinButton.SetCaption(joined ? STRING_Joined : STRING_Join);
    FJoin->SetVisible(!represented);
    FAutoJoining->SetVisible(represented);

    const auto gain = FindRow<TAutoActivityGain>(character.GetMainLevel());
    const auto hint = FindRow<TSystemLanguage>(clan ? AutoJoinActivity_1 : AutoJoinActivity_2);
    const quint32 price = Configured(clan ? FIGHTPET_AutoJoinCost : TraitorAttack_AutoJoinCost);
    // A level without a row of gains leaves the hint empty.
    FJoinHint->SetText(hint && gain
                           ? TUtilityString::Format(hint->Desc, price, clan ? gain->MonsterCoin : gain->TraitorCoin,
                                                    clan ? gain->MonsterExp : gain->TraitorExp)
                           : QString());
}

void TProcessorDailyActivity::SelectOnClick() {
    const bool clan = FTab->TabIndex() < TAB_Clans;
    const qint32 price = ConfigValueOrNone(clan ? FIGHTPET_AutoJoinCost : TraitorAttack_AutoJoinCost).ToIntOrZero();
    // The server's entries count from 1, the indexes of the list from 0.
    const auto entry =
        quint8(1 + (clan ? TProcessorAutoHangUp::INDEX_PetBattle : TProcessorAutoHangUp::INDEX_TraitorAttack));
    Pay({.Cost = price,
         .CostType = SWEET_TYPE_GOLD_GIFT,
         .Text = TUtilityString::Format(ConsumerConfirm_DailyActive_AutoJoin, price),
         .AskAlways = true},
        [entry] { SNetworkCore->PacketSendOnce(PACKETID_CS_Automate_OperateReq, entry); });
}
