/*
 * Keeps the guild's membership in step with the server: the guild list, applications, members,
 * duties, the notice, the log, and joining or leaving. Answers that change membership mostly don't
 * edit the lists themselves but request the guild's info and members again. GetGulidInfoRet is the
 * centre of this: it compares the guild before and after the packet and decides which lists to
 * drop and which requests to send. LeaveOrganization does the matching cleanup when the player
 * quits or dismisses the guild.
 */
#include "Foundation/Network/TNetworkCore.h"
#include "Logics/Organization/TBaseOrganization.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Guild/Guild/TProcessorOrganization.h"
#include "Processors/Game/Lobby/Guild/Guild/TProcessorWindowOrgApplyAndPower.h"
#include "Processors/Game/Lobby/Guild/Guild/TProcessorWindowOrganizationMain.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorTopOrganization.h"
#include "Resources/Strings/STRING_ORGANIZATION.h"

using namespace CONST_NETWORK;
using namespace STRING_ORGANIZATION;

namespace {
constexpr quint32 LEVEL_Tutorial = 5, TUTORIAL_LevelClosed = 2400, TUTORIAL_LevelOpen = 1809;

void Request(quint32 packet) { SNetworkCore->PacketSend(packet); }
} // namespace

void TProcessorOrganization::PerformPacket_SC_Organization_LoadGulidListRet(TPacket& packet) {
    // The list is stored even when the windows aren't set up yet, so that it is there once they
    // are.
    FLists.Guilds = packet.Read<QList<TBaseOrganiztionList>>();
    if (!FOrgInitWindows) return;
    if (FBOnBtnOrgListClick) FProcessorWindowOrganizationMain->ShowGuilds(true);
    UpdateUI();
}

void TProcessorOrganization::PerformPacket_SC_Organization_CreateGulidRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // Nothing of the new guild is read from this packet. Guild() is filled when the info answer
    // arrives, and the change of OrgId there starts the other requests.
    Request(PACKETID_CS_Organization_GetGulidInfoReq);
    if (FOrgInitWindows) ShowMain();
    EffectGenerateText(STRING_CreateOrgSucceed);
    FOrgDonateStatus = true;
    CheckOrganizationIconEffect();
}

void TProcessorOrganization::PerformPacket_SC_Organization_ApplyJoinGulidRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    EffectGenerateText(STRING_ApplyOrgSucceed);
    FProcessorWindowOrganizationMain->Applied();
}

void TProcessorOrganization::PerformPacket_SC_Organization_LoadApplyListRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    FLists.Applicants = packet.Read<QList<TBaseOrganizationMember>>();
    FLists.ApplyListCount = quint32(FLists.Applicants.size());
    UpdateUI();
}

// Brings only the number of applications. The full list is requested just while the window that
// shows it is visible.
void TProcessorOrganization::PACKETID_SC_Organization_NewApplyList_Ret(TPacket& packet) {
    FLists.ApplyListCount = packet.Read<quint32>();
    UpdateUI();
    if (FOrgInitWindows && FProcessorWindowOrgApplyAndPower->Visible())
        Request(PACKETID_CS_Organization_LoadApplyListReq);
}

void TProcessorOrganization::PerformPacket_SC_Organization_ConfirmApplyJoinGuildRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    for (const TFriendKey& player : packet.Read<TFriendKeys>().Keys) {
        // A player is identified by both identifiers together, so both must match. Keys that
        // aren't in the list are passed over.
        const auto found = std::ranges::find_if(FLists.Applicants, [&](const auto& each) {
            return each.Identifier0 == player.Identifier0 && each.Identifier1 == player.Identifier1;
        });
        if (found != FLists.Applicants.end()) FLists.Applicants.erase(found);
    }
    // Counted anew from what is left, so that the number and the list agree even if some keys
    // weren't found.
    FLists.ApplyListCount = quint32(FLists.Applicants.size());
    UpdateUI();
    Request(PACKETID_CS_Organization_GetGulidInfoReq);
    // Asked for explicitly, because the info answer requests members only when the list is empty
    // or the player's own duty has changed.
    Request(PACKETID_CS_Organization_LoadMemberListReq);
}

void TProcessorOrganization::PerformPacket_SC_Organization_LoadMemberListRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    FLists.Members = packet.Read<QList<TBaseOrganizationMember>>();
    UpdateUI();
    // The other processor gets the same list, so its view of the members follows each reload.
    if (const auto cup = Feature<TProcessorTopOrganization>()) cup->SetOrgMemberListData(FLists.Members);
}

void TProcessorOrganization::PerformPacket_SC_Organization_GetGulidInfoRet(TPacket& packet) {
    // Must be taken before ReadFields overwrites Guild(), since every decision below rests on the
    // difference.
    const quint32 before = Guild().OrgId, duty = Guild().OrgPower;
    ReadFields(packet.Data(), Guild());
    // Going from guild 7 to 0 or to 9 drops the old guild's data. Going from 0 to 9 doesn't, as no
    // guild's data was held before.
    if (before != 0 && before != Guild().OrgId) { // put out of it, perhaps in another by now
        FLists.Members.clear();
        FLists.Applicants.clear();
        FLists.Log.clear();
        Guild().OrgCampData.clear();
    }
    // Emptying the camp data above makes this true for a new guild, so its camp is loaded without
    // a further flag.
    if (Guild().OrgId != 0 && Guild().OrgCampData.isEmpty()) Request(PACKETID_CS_Organization_GetCampReq);
    // Asked at first load and after each change of guild, including a change to none.
    if (!FBAlreadyLoadOrgActivityStatus || before != Guild().OrgId) Request(PACKETID_CS_Organization_ActivityStatusReq);
    if (before != Guild().OrgId) UpdateCounterReq(); // only a member is reminded to donate
    TellOrganization();
    if (FOrgInitWindows) {
        // Without a guild the window needs the list of guilds to join. With one, the members are
        // loaded when missing, or when the player's duty has changed, since that changes the list
        // as well.
        if (Guild().OrgId == 0) Request(PACKETID_CS_Organization_LoadGulidListReq);
        else if (FLists.Members.isEmpty() || Guild().OrgPower != duty)
            Request(PACKETID_CS_Organization_LoadMemberListReq);
        if (Guild().OrgId != 0 && before != Guild().OrgId) // he was taken in while it is open
            FProcessorWindowOrganizationMain->AskServer();
        UpdateUI();
    }
    // Which step is reported depends on whether the main window is visible at this moment.
    if (Guild().OrgLevel >= LEVEL_Tutorial)
        TutorialNextStep(FOrgInitWindows && FProcessorWindowOrganizationMain->Visible() ? TUTORIAL_LevelOpen
                                                                                        : TUTORIAL_LevelClosed);
}

// An empty name stands for having no guild, so this must run after Guild() has been updated or
// reset.
void TProcessorOrganization::TellOrganization() {
    SLobbyNews->Guild.Tell(Guild().OrgId != 0 ? Guild().OrgName() : QString());
}

void TProcessorOrganization::SwitchPower(const TFriendKey& member, quint8 duty) {
    TOrgSwitchPower request;
    // Assigns only the key part of the request, which it inherits from TFriendKey. The duty is set
    // separately.
    static_cast<TFriendKey&>(request) = member;
    request.Duty = duty;
    // The answer comes after this method has returned, so duty is captured by value. Duty 1 gives
    // the vice text, 0 the member text, and any other value the text for handing over power.
    FQuestions.Ask(GuildSwitchPower, request, [=, this] {
        if (FOrgInitWindows) ShowMain();
        Request(PACKETID_CS_Organization_GetGulidInfoReq);
        Request(PACKETID_CS_Organization_LoadMemberListReq);
        EffectGenerateText(duty == 1 ? STRING_VicePower : duty == 0 ? STRING_MemberPower : STRING_SwatchPowerSucceed);
    });
}

void TProcessorOrganization::PerformPacket_SC_Organization_KickMemberRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // The member isn't removed locally. The list changes when the reload arrives.
    Request(PACKETID_CS_Organization_GetGulidInfoReq);
    Request(PACKETID_CS_Organization_LoadMemberListReq);
}

void TProcessorOrganization::PerformPacket_SC_Organization_QuitGuildRet(TPacket& packet) {
    if (Succeeded(packet)) LeaveOrganization(STRING_ExitOrgSucceed);
}

void TProcessorOrganization::PerformPacket_SC_Organization_DismissGuildRet(TPacket& packet) {
    if (Succeeded(packet)) LeaveOrganization(STRING_DismissOrgSucceed);
}

// Shared end of quitting and dismissing. Guild() is reset before TellOrganization, which would
// otherwise still announce the old name, and the lists are emptied before UpdateUI draws them.
void TProcessorOrganization::LeaveOrganization(const QString& text) {
    if (FOrgInitWindows) OnOrgClose();
    Guild() = {};
    Request(PACKETID_CS_Organization_ActivityStatusReq); // some events need no guild
    EffectGenerateText(text);
    CleanAllData();
    TellOrganization();
    if (!FOrgInitWindows) return;
    // With the windows still in use, the player sees the guilds he could join next.
    Request(PACKETID_CS_Organization_LoadGulidListReq);
    UpdateUI();
}

void TProcessorOrganization::CleanAllData() {
    FLists.Guilds.clear();
    FLists.Applicants.clear();
    FLists.Members.clear();
    FLists.Log.clear();
}

void TProcessorOrganization::PerformPacket_SC_Organization_BoardModifyRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    Guild().SetOrgNotice(packet.Read<QString>());
    UpdateUI();
    EffectGenerateText(STRING_AdjustNoticeSucceed);
}

// A shorter log than the last one leaves its older entries.
void TProcessorOrganization::PerformPacket_SC_Organization_GuildLogRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto entries = packet.Read<TOrgLog>().Entries;
    // With 2 new entries over 5 old ones, the result is the 2 new ones and then old entries 3 to
    // 5.
    FLists.Log = entries + FLists.Log.mid(entries.size());
    UpdateUI();
}
