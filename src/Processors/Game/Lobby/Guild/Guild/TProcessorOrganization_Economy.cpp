/*
 * Applies the server's answers on guild upgrades, the camp, the depot, donations, battle ranks,
 * activities and the sealed beast. A typical handler drops a packet that Succeeded rejects, copies
 * the payload into Guild() or FLists, and then calls UpdateUI so that the windows redraw from that
 * shared state. Activity statuses arrive first as one full list and then as single changes, which
 * are ignored while no list is held. Clicks on an activity go through OnOrgActivityOkClick, which
 * opens a tab, enters a battle or sends a sign-up, depending on type and status.
 */
#include "Foundation/Network/TNetworkCore.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/Organization/TBaseOrganization.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Guild/Guild/TProcessorOrganization.h"
#include "Processors/Game/Lobby/Guild/Guild/TProcessorWindowOrganizationActivity.h"
#include "Processors/Game/Lobby/Guild/Guild/TProcessorWindowOrganizationMain.h"
#include "Processors/Game/Lobby/Guild/OrganizationalWar/TProcessorOrganizationalWar.h"
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorHeros.h"
#include "Resources/Constants/CONST_ORGANIZATION.h"
#include "Resources/Constants/CONST_ORGANIZATIONALWAR.h"
#include "Resources/Strings/STRING_ORGANIZATION.h"

using namespace CONST_NETWORK;
using namespace CONST_ORGANIZATION;
using namespace CONST_ORGANIZATIONALWAR;
using namespace STRING_ORGANIZATION;

void TProcessorOrganization::PerformPacket_SC_Organization_UpGradeRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto upgrade = packet.Read<TOrgUpgrade>();
    Guild().SetOrgActivityLevel(upgrade.Type, upgrade.Level);
    Guild().OrgMoney = qint32(upgrade.Money);
    // The camp's level is also the guild's own level, so it is kept in both places, and the
    // guild's info is requested again because more of it may have changed with the level.
    if (upgrade.Type == TYPE_ORGACTIVITY_CAMP) {
        Guild().OrgLevel = upgrade.Level;
        SNetworkCore->PacketSend(PACKETID_CS_Organization_GetGulidInfoReq);
    }
    UpdateUI();
    EffectGenerateText(STRING_UpgradeSucceed);
}

void TProcessorOrganization::PerformPacket_SC_Organization_UpGradeGuildTechRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto technology = packet.Read<TOrgTechnology>();
    Guild().OrgExploit = technology.Exploit;
    // The search compares only the type field of each entry. A technology that the list doesn't
    // hold is skipped, not added, while the exploit above is taken in either case.
    const auto found = std::ranges::find(Guild().OrgAddition, technology.Type, &TOrgLevelEntry::type);
    if (found != Guild().OrgAddition.end()) found->level = technology.Level;
    UpdateUI();
    EffectGenerateText(STRING_UpgradeSucceed);
    if (const auto heros = Feature<TProcessorHeros>()) heros->UpdateHerosBaseAttributeReq(); // it helps them all
}

void TProcessorOrganization::PerformPacket_SC_Organization_GetCampRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto buildings = packet.Read<TOrgCamp>().Buildings;
    // New buildings replace the front of the old list and the rest is kept: 2 buildings over an
    // old list of 5 give the 2 new ones followed by old entries 3 to 5. An answer at least as long
    // as the old list replaces it whole, because mid then returns nothing.
    Guild().OrgCampData = buildings + Guild().OrgCampData.mid(buildings.size());
    UpdateUI();
}

void TProcessorOrganization::PerformPacket_SC_Organization_LoadGulidDepotRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    QList<quint32> templates, quantities;
    // The identifiers must be emptied before the loop appends to them. They grow in step with
    // templates and quantities, so one index means the same depot entry in all three lists.
    FLists.DepotIdentifiers.clear();
    for (const TOrgDepotEntry& entry : packet.Read<TOrgDepot>().Entries) {
        FLists.DepotIdentifiers += entry.Identifier;
        templates += entry.Template;
        quantities += entry.Quantity;
    }
    FLists.Depot = RowItems::Make(templates, quantities);
    UpdateUI();
}

void TProcessorOrganization::PerformPacket_SC_Organization_AssignGulidDepotRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // The depot isn't changed here. The fresh load brings the new quantities through
    // LoadGulidDepotRet.
    SNetworkCore->PacketSend(PACKETID_CS_Organization_LoadGulidDepotReq);
    EffectGenerateText(STRING_GiveOrgAwardSucceed);
}

void TProcessorOrganization::PerformPacket_SC_Organization_DonateRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // Without a guild the payload is left unread and the guild's numbers stay as they are, but the
    // redraw, the counter request and the message still follow.
    if (Guild().OrgId != 0) {
        const auto donation = packet.Read<TOrgDonation>();
        Guild().OrgContribution = qint32(donation.Contribution);
        Guild().OrgExploit = donation.Exploit;
        Guild().OrgMoney = qint32(donation.Money);
    }
    UpdateUI();
    UpdateCounterReq();
    EffectGenerateText(STRING_DonateOrgSucceed);
}

void TProcessorOrganization::PerformPacket_SC_Organization_BrindelBattleRet(TPacket& packet) {
    FLists.BrindelBattleRank = packet.Read<TBrindelBattleRank>();
    UpdateUI();
}

void TProcessorOrganization::PerformPacket_SC_Organization_CityDefendInfoRet(TPacket& packet) {
    FLists.BrindelGuardRank = packet.Read<TBrindelGuardRank>();
    UpdateUI();
}

// ===== Activities =====

void TProcessorOrganization::PerformPacket_SC_Organization_ActivityStatusRet(TPacket& packet) {
    QList<TOrgStatusEntry> activities;
    // The packet holds one signed byte per activity and no types, so the order of this list is the
    // order on the wire. Moving, adding or removing an entry would give statuses to the wrong
    // activities.
    for (const quint32 type :
         {TYPE_ORGACTIVITY_BRINDELGUARD, TYPE_ORGACTIVITY_BRINDELBATTLE, TYPE_ORGACTIVITY_PELMOR,
          TYPE_ORGACTIVITY_TESSAL, TYPE_ORGACTIVITY_OLVAR, TYPE_ORGACTIVITY_TRAITORATTACK, TYPE_ORGACTIVITY_AnimalSeal})
        activities += {type, quint32(packet.Read<qint8>())};
    // Stored before the loop, because SignUpCallBack later changes the battle's status in this
    // list and would otherwise be overwritten. The loop runs over the local copy, so such a change
    // can't disturb it.
    Guild().OrgActivityStatus = activities;
    // Keeps later guild info answers from asking for the statuses again unless the guild has
    // changed.
    FBAlreadyLoadOrgActivityStatus = true;
    for (const TOrgStatusEntry& activity : activities) {
        TellActivity(activity);
        const auto war = Feature<TProcessorOrganizationalWar>();
        // The status list only says that sign-up is open, not whether this guild has signed up.
        // The war processor is asked for that, and a value other than 0 turns the status into
        // Added by way of SignUpCallBack.
        if (war && activity.type == TYPE_ORGACTIVITY_BRINDELBATTLE && activity.status == STATUS_ORGACTIVITY_SignUp)
            war->CommandRequest(CommandID_SignUpInfor, 0, Bind<&TProcessorOrganization::SignUpCallBack>(this));
    }
    UpdateUI();
}

void TProcessorOrganization::TellActivity(const TOrgStatusEntry& activity) {
    // Remembers for SendPackBaseInfomation whether the beast can be fought now. Other activity
    // types leave the flag alone.
    if (activity.type == TYPE_ORGACTIVITY_AnimalSeal) See_Or_In = activity.status == STATUS_ORGACTIVITY_Battle;
    SLobbyNews->Activity.Tell(activity.type, activity.status);
}

void TProcessorOrganization::SignUpCallBack(quint32 value) {
    if (value != 0) OnSetOrgActivity(TYPE_ORGACTIVITY_BRINDELBATTLE, STATUS_ORGACTIVITY_Added);
}

void TProcessorOrganization::PerformPacket_SC_Organization_ChangeActivityStatusRet(TPacket& packet) {
    if (Guild().OrgActivityStatus.isEmpty()) return; // all of them come later
    // Two declarators in one declaration are evaluated from left to right, so the type is read
    // before the status. As two arguments of one call the reads would have no fixed order.
    const quint32 type = quint32(packet.Read<qint8>()), status = quint32(packet.Read<qint8>());
    Guild().SetOrgActivityStatus(type, status);
    TellActivity({type, status});
    UpdateUI();
}

// Sets a status from the client's side, where ChangeActivityStatusRet does it from a packet. The
// success text belongs to the Brindel battle reaching Added and to no other pair.
void TProcessorOrganization::OnSetOrgActivity(quint32 activity, quint32 status) {
    Guild().SetOrgActivityStatus(activity, status);
    if (activity == TYPE_ORGACTIVITY_BRINDELBATTLE && status == STATUS_ORGACTIVITY_Added)
        EffectGenerateText(STRING_SignUpSucceed);
    TellActivity({activity, status});
    UpdateUI();
}

// The same button acts by status. For the Brindel battle, Battle closes the window and enters,
// SignUp sends the sign-up, and any other status opens the ranking tab. Activity types without a
// case do nothing.
void TProcessorOrganization::OnOrgActivityOkClick(quint32 activity, quint32 status) {
    const auto show = [this](qint32 tab) {
        FProcessorWindowOrganizationActivity->OnOrgActivityClick(tab);
        Show(FProcessorWindowOrganizationActivity.Get());
    };
    // Closes the guild's window before asking the server to enter the battle.
    const auto start = [this](quint32 enter) {
        ProcessorClose();
        SNetworkCore->PacketSend(enter);
    };
    const bool battle = status == STATUS_ORGACTIVITY_Battle;
    switch (activity) {
    case TYPE_ORGACTIVITY_CAMP:
        return show(TProcessorWindowOrganizationActivity::TAB_Technology);
    case TYPE_ORGACTIVITY_AnimalSeal:
        return SendPackBaseInfomation();
    case TYPE_ORGACTIVITY_BRINDELGUARD:
        if (battle) return start(PACKETID_CS_Enter_CityDefend);
        return show(TProcessorWindowOrganizationActivity::TAB_BrindelGuard);
    case TYPE_ORGACTIVITY_BRINDELBATTLE:
        if (battle) return start(PACKETID_CS_Enter_OrganizationWar);
        if (status != STATUS_ORGACTIVITY_SignUp) return show(TProcessorWindowOrganizationActivity::TAB_BrindelBattle);
        // Sent without a callback, so the status isn't set to Added here.
        if (const auto war = Feature<TProcessorOrganizationalWar>()) war->CommandRequest(CommandID_SignUp, 0);
    }
}

// ===== The sealed beast =====

void TProcessorOrganization::SendPackBaseInfomation() {
    // While the beast's battle runs the player enters at once. Otherwise the seal's state is asked
    // for, and the window opens only when the answer reaches ShowSeal.
    if (See_Or_In != 0) return SNetworkCore->PacketSend(PACKETID_CS_Enter_OrganizeBossStage);
    FQuestions.Ask(GuildSealPanel, {}, [this](const TSealPanel& seal) { ShowSeal(seal, true); });
}

// The caller passes true for asked when the player's own click led here, and only then is the tab
// brought up. With false, an open window is merely refreshed.
void TProcessorOrganization::ShowSeal(const TSealPanel& seal, bool asked) {
    FLists.Seal = seal;
    // Once the seal is over, its state is still stored, but the copy is closed and neither the tab
    // nor the redraw below is reached.
    if (FLists.Seal.BtnState == TSealPanel::BTNSTATE_Over)
        return FProcessorWindowOrganizationActivity->ProcessorOnCloseCopy();
    if (asked && FOrgInitWindows) {
        FProcessorWindowOrganizationActivity->OnOrgActivityClick(TProcessorWindowOrganizationActivity::TAB_FightPet);
        Show(FProcessorWindowOrganizationActivity.Get());
    }
    UpdateUI();
}
