/*
 * Handles signing up for the local round and for the first one between servers, and the reports of
 * the local round. A click on joining remembers the round in FType, and the later confirmation of
 * the chosen members relies on it. Reports and rankings are asked for when their screen opens or
 * when the server says that the battles have ended. Answers go into Data(), and the windows are
 * opened or redrawn after that.
 */
#include "Foundation/Timing/TTimingCore.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorTopOrganization.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowJoinMember.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowOrganizationJoin.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowOrganizationRanking.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowSeeReport.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowTopOrganization.h"

using namespace CONST_TOPORGANIZATION;
using namespace STRING_TOPORGANIZATION;

namespace {
constexpr quint32 RANKS_All = 1000;

quint32 GuildId() { return SLogicsCore->Organization()->OrgId; }
} // namespace

// --- Signing up

void TProcessorTopOrganization::ProcessorJoinOnClick(quint32 round) {
    // Kept for ProcessorConfirmJoinOnClick, which is given only the members and not the round.
    FType = round;
    // Builds the handler for both rounds, which differ only in where the entered members and the
    // name of who applied are kept. The captured references lead to fields of Data(), not to
    // anything local to this call.
    const auto show = [this, round](TStatusJoinMembers& members, QString& name) {
        return [this, round, &members, &name](const TEnteredMembers& entered) {
            members = entered.Members;
            name = entered.ApplyName;
            FJoinMember->Open(round);
        };
    };
    if (round == TYPE_GVG1_Join) {
        // Status 0 lets the player choose members; status 1 means that the guild has entered, so
        // its entry is shown instead. With any other status the click does nothing.
        if (Data().ApplyStatus == 0) return FOrganizationJoin->Open();
        if (Data().ApplyStatus == 1)
            FQuestions.Ask(GVG1GetApplyMember, {}, show(Data().StatusJoinMembers, Data().ApplyName));
    } else if (round == TYPE_GVG2_Join) {
        // The guild may be missing from this list, as when it has not been loaded yet; then
        // nothing opens.
        const auto own = Data().JoinGVG2MatchOrgs.GetMyOrgByIdentifier(GuildId());
        if (own && own->GVG2Status == TJoinGVG2MatchOrg::STATUS_CanJoin) return FOrganizationJoin->Open();
        if (own && own->GVG2Status == TJoinGVG2MatchOrg::STATUS_HasJoined)
            FQuestions.Ask(GVG2GetApplyMember, {}, show(Data().StatusJoinGVG2Members, Data().ApplyGVG2Name));
    }
}

void TProcessorTopOrganization::ProcessorConfirmJoinOnClick(const QList<TBaseOrganizationMember>& members) {
    if (FType != TYPE_GVG1_Join && FType != TYPE_GVG2_Join) return;
    TFriendKeys chosen;
    for (const auto& member : members) chosen.Keys += KeyOf(member);
    // Fixed here and captured by value, since FType may have changed to the other round before the
    // answer comes.
    const bool isLocal = FType == TYPE_GVG1_Join;
    FQuestions
        .Ask(isLocal ? GVG1Apply : GVG2Apply, chosen,
             [this, isLocal] {
                 // The new status is entered by hand instead of asking for it again, so the button
                 // changes at once. For the round between servers only a guild that could still
                 // join is moved on.
                 if (isLocal) Data().ApplyStatus = 1;
                 else if (const auto own = Data().JoinGVG2MatchOrgs.GetMyOrgByIdentifier(GuildId());
                          own && own->GVG2Status == TJoinGVG2MatchOrg::STATUS_CanJoin)
                     own->GVG2Status = TJoinGVG2MatchOrg::STATUS_HasJoined;
                 if (isLocal) EffectGenerateText(STRING_ApplyExccess);
                 // Until the server has answered the buttons are locked, which keeps a second
                 // click from sending the entry twice.
                 FMain->UpdateUI();
             })
        .Refused([this](quint32) { AskStatus(); }) // another member may have been faster
        .Locks([this](bool waits) { FMain->SetButtonStatues(!waits); });
}

void TProcessorTopOrganization::ProcessorApplyOnClick(quint32 round) {
    if (round == TYPE_GVG3_LastRanking) return AskLastWeek();
    if (round != TYPE_GVG1_Join && round != TYPE_GVG2_Join) return;
    const bool isLocal = round == TYPE_GVG1_Join;
    FQuestions.Ask(isLocal ? GVG1SubmitBtlData : GVG2SubmitBtlData, {}, [this, isLocal] {
        EffectGenerateText(STRING_ApplyProcessionData);
        (isLocal ? Data().IsSubmitData : Data().GVG2IsSubmitData) = 1;
        FMain->UpdateUI();
    });
}

// --- The local round's reports

void TProcessorTopOrganization::ProcessorOpenLocalServerWar() {
    FSwitchSign = REQUEST_SeeReportUI;
    FQuestions.Ask(GVG1GetBtlRet, FSwitchSign, [this] {
        // Skipped if the player has turned away from the reports in the meantime. The window comes
        // first and is filled when the list of guilds arrives.
        if (FSwitchSign != REQUEST_SeeReportUI) return;
        ShowInstead(*FSeeReport);
        AskOrganizations();
    });
}

void TProcessorTopOrganization::AskOrganizations() {
    FQuestions.Ask(GVG1GetGuildTop, RANKS_All, [this](const TJoinOrganizations& guilds) {
        Data().JoinOrganizations = guilds;
        FSeeReport->UpdateUI();
    });
}

void TProcessorTopOrganization::ProcessorOnReportReqest(quint32 type) {
    FQuestions.Ask(GVG1GetBtlReport, type, [this, type](const TOrganizationReports& reports) {
        // Both lists are emptied, so that only the kind asked for last is left to show.
        Data().OrganizationReports.clear();
        Data().PersonalReports.clear();
        (type == TProcessorWindowSeeReport::REPORT_Guilds ? Data().OrganizationReports : Data().PersonalReports) =
            reports.Reports;
        FSeeReport->UpdateUI();
    });
}

void TProcessorTopOrganization::ProcessorOnOpenSequenceRankingUI() {
    FQuestions.Ask(GVG1GetUserWinTop, {}, [this](const TSequenceRankings& rankings) {
        Data().SequenceRankings = rankings;
        FOrganizationRanking->Open();
    });
}

void TProcessorTopOrganization::TakeReport(TPacket& packet) {
    const TTournamentWeek week = Week();
    const quint32 now = STimingCore->GetServerTime();
    // Reports count from the start of the reporting until the end of the first round, that end
    // excluded; others are dropped unread.
    if (now < week.GVGFstReportStartTimes || now >= week.GVGFirstEndingTimes) return;
    Data().TopOrganizationReports += packet.Read<TTopOrganizationReport>();
    // A flag instead of a redraw here, so that a burst of reports does not rebuild the window for
    // each one.
    FHasNewReports = true; // many can come at once
}

void TProcessorTopOrganization::TakeIsBattling(quint32 battling) {
    Data().IsBattling = battling != 0;
    const TTournamentWeek week = Week();
    const quint32 now = STimingCore->GetServerTime();
    FMain->UpdateUI();
    FSeeReport->UpdateUI();
    // From here on only the end of the battles is handled, and only until the reports are cleared.
    // The flag was stored above in any case, and the windows already show it.
    if (!IsResourcesLoadCompleted() || now < week.GVGFstReportStartTimes || now >= week.GVGFstEndingReportClearTimes ||
        Data().IsBattling)
        return;
    FSeeReport->BattleEnd();
    // The guild's own rank and the best three are separate questions. Their answers may come in
    // either order, so each one redraws what it changes.
    FQuestions.Ask(GVG1GetGuildNo, GuildId(), [this](quint32 rank) {
        Data().OrgPreliminaryRanking = rank;
        FMain->UpdateUI();
        FSeeReport->UpdateUI();
    });
    FQuestions.Ask(GVG1GetGuildNo3, {}, [this](const TOrganizationTop3& best) {
        // Add appends to what is there, so without clearing a second end message would list the
        // best guilds twice.
        Data().OrganizationTop3Rankings.clear();
        for (const auto& ranking : best.Rankings) Data().OrganizationTop3Rankings.Add(ranking);
        FSeeReport->UpdateUI();
    });
    // The full ranking is asked for only if someone is looking; opening the window asks for it
    // anyway.
    if (FSeeReport->Visible()) AskOrganizations();
}
