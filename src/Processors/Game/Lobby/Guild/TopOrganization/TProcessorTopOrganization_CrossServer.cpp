/*
 * Leads through the rounds between servers: it asks the server, keeps the answers in Data(), and
 * then has the windows redraw from there. The first round shows its window at once and fills it
 * with reports when there are some. The final starts from the top 32, whose match list leads on to
 * bets and to finished matches. What the player has bet arrives through TakeBetState or TakeBets,
 * and both end in ShowBets. AskBetState sends the group in Data().GroupType, so whoever learns of
 * another group must store it before asking.
 */
#include "Foundation/Timing/TTimingCore.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorTopOrganization.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowBet.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowFinalBattleField.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowFinalMatchList.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowGVG2Report.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowTopOrganization.h"

using namespace CONST_TOPORGANIZATION;
using namespace STRING_TOPORGANIZATION;

namespace {
constexpr quint32 ROUNDS_All = 5, LASTWEEK_None = 1;

// A place in the week, in seconds from Sunday on, as a moment of this week.
quint32 GetCDTimes(quint32 offset) {
    // Splits the offset into weekday, hour and minute, and drops odd seconds. 333000 gives day 3,
    // 20 hours and 30 minutes; a full seven days wraps round to day 0.
    constexpr quint32 day = 24 * 60 * 60, hour = 60 * 60, minute = 60, week = 7;
    return TTournamentWeek::GetRepeatCount(STimingCore->ClientDate(STimingCore->GetServerTime()), offset / day % week,
                                           offset % day / hour, offset % hour / minute);
}
} // namespace

// --- The first round

void TProcessorTopOrganization::AskGVG2Orgs() {
    FQuestions.Ask(GVG2GetApplyGuildInfo, {}, [this](const QList<TJoinGVG2MatchOrg>& guilds) {
        // Only the list part is assigned, since the answer is a plain list while the field's own
        // type adds lookups such as GetMyOrgByIdentifier.
        static_cast<QList<TJoinGVG2MatchOrg>&>(Data().JoinGVG2MatchOrgs) = guilds;
        FMain->UpdateUI();
    });
}

void TProcessorTopOrganization::ProcessorOpenCrossServerFirstWar() {
    FSwitchSign = REQUEST_SeeReportUI;
    FQuestions.Ask(GVG2OpenReportWindows, FSwitchSign, [this] {
        // The player may have left the reports while the answer was on its way; without this check
        // the window would open over whatever he looks at now.
        if (FSwitchSign != REQUEST_SeeReportUI) return;
        ShowInstead(*FGVG2Report);
        // Before the start there are no battles to ask for, so the window keeps the state it has.
        // While battles are running it shows the waiting text, and the history is asked for only
        // when they are over.
        if (STimingCore->GetServerTime() < Week().GVG2ndStartTimes) return;
        if (Data().GVG2IsBattling) return FGVG2Report->UpdateBattleStartTips(false);
        FQuestions.Ask(GVG2HistoryReport, {}, [this](const TGVG2BattleReports& reports) { TakeGVG2Reports(reports); });
    });
}

void TProcessorTopOrganization::TakeGVG2Reports(const TGVG2BattleReports& reports) {
    Data().GVG2BattleReports = reports;
    // An empty list is stored all the same, but leaves the window's state alone.
    if (reports.isEmpty() || !IsResourcesLoadCompleted()) return;
    // While the battles go on, a last report with IsRequest 0 keeps the window at its battling
    // text. In all other cases the reports count as final.
    if (reports.last().IsRequest == 0 && Data().GVG2IsBattling) FGVG2Report->UpdateBattleStartTips(false);
    else FGVG2Report->UpdateHistoryReport();
}

void TProcessorTopOrganization::TakeGVG2IsBattling(quint32 battling) {
    Data().GVG2IsBattling = battling != 0;
    const TTournamentWeek week = Week();
    // The end of the battles matters only from the start of this round until its reports are
    // cleared, with the first moment included and the last excluded. A message outside that span
    // just updates the flag.
    const quint32 now = STimingCore->GetServerTime();
    if (!IsResourcesLoadCompleted() || now < week.GVG2ndStartTimes || now >= week.GVGFstEndingReportClearTimes ||
        Data().GVG2IsBattling)
        return;
    FMain->OpenGVG2ButtonStatus(TYPE_GVG2BattleEnd);
    FQuestions.Ask(GVG2HistoryReport, {}, [this](const TGVG2BattleReports& reports) { TakeGVG2Reports(reports); });
    AskGVG2Orgs();
}

// --- The final

void TProcessorTopOrganization::ProcessorOpenCrossServerFinalWar() {
    FSwitchSign = REQUEST_SeeReportUI;
    FQuestions.Ask(GVG3OpenReportWindows, FSwitchSign, [this] {
        if (FSwitchSign == REQUEST_SeeReportUI)
            FQuestions.Ask(GVG3GetTop, 0, [this](const TGVG3Top& top) { TakeTop(top); });
    });
    // Goes out without waiting for the top 32, and so with the group known until now. TakeTop asks
    // again once the server has named the group.
    AskBetState();
}

void TProcessorTopOrganization::TakeTop(const TGVG3Top& top) {
    auto& data = Data();
    data.GroupType = top.GroupType;
    // Set before the early return, because TakeBetState reads it to decide whether there are bets
    // to show.
    FCurrentRound = top.Round;
    if (top.Round == TGVG3Top::ROUND_NotStarted) return EffectGenerateText(STRING_MatchNotStart);
    // CurrentRound counts the rounds already decided, and the match list offers bets on the one
    // after it. A final that is over counts as all 5, so nothing is left to bet on.
    data.CurrentRound = top.Round == TGVG3Top::ROUND_Over ? ROUNDS_All : quint32(top.Round);
    if (top.Round != TGVG3Top::ROUND_Over) AskBetState(); // of this group
    data.GVG3Top32Orgs = top.Orgs;
    data.BattleCDtime = GetCDTimes(top.NextBattle);
    ShowInstead(*FFinalMatchList);
}

void TProcessorTopOrganization::TakeTopNotify(TPacket& packet) {
    const auto news = packet.Read<TGVG3TopNotify>();
    auto& data = Data();
    data.GroupType = news.GroupType;
    // A round of 0 stands for no bet and brings the stakes back. This has to compare with the old
    // CurrentRound, so it must come before the next assignment.
    if (news.Round < data.CurrentRound || news.KeepsBet == 0) data.CurrentBetCircle = 0;
    data.CurrentRound = news.Round;
    // The news is about a single guild, whose Index is its place among the 32. A known place is
    // overwritten, so that no guild stands in the list twice; an unknown one is appended.
    const auto place = std::ranges::find(data.GVG3Top32Orgs, news.Org.Index, &TGVG3Top32Org::Index);
    if (place == data.GVG3Top32Orgs.end()) data.GVG3Top32Orgs += news.Org;
    else *place = news.Org;
    data.BattleCDtime = GetCDTimes(news.NextBattle);
    if (IsResourcesLoadCompleted()) FFinalMatchList->UpdateUI();
}

void TProcessorTopOrganization::ProcessorLookOnClick(const TGVG3Match& match) {
    FQuestions.Ask(GVG3GetReport, match, [this](const TGVG3Report& report) {
        // Any result but 0 means that there is no battle to show, and the data of the match seen
        // before stays as it is.
        if (report.Result != 0) return EffectGenerateText(STRING_NoWar);
        Data().GVG3BattleOrgs = report.Orgs;
        Data().GVG3BattleReports = report.Reports;
        FFinalBattleField->Open();
    });
}

void TProcessorTopOrganization::AskLastWeek() {
    FQuestions.Ask(GVG3GetLastWeekCan, {}, [this](quint32 can) {
        if (can == LASTWEEK_None) return EffectGenerateText(STRING_LastWeekRankBlank);
        FQuestions.Ask(GVG3GetLastWeek, 0, [this](const TGVG3Top32Orgs& guilds) {
            // Last week's guilds go into the same list that this week's final uses. Opening the
            // final fills it anew through TakeTop.
            Data().GVG3Top32Orgs = guilds;
            Data().CurrentRound = ROUNDS_All;
            ShowInstead(*FHistoryMatchList);
        });
    });
}

// --- Bets

void TProcessorTopOrganization::AskBetState() {
    FQuestions.Ask(GVG3GetBetState, Data().GroupType, [this](const TGVG3BetState& state) { TakeBetState(state); });
}

// Without a type the player only looks at what there is to bet on.
void TProcessorTopOrganization::ProcessorBetOnClick(const TGVG3Match& match, quint32 side, quint32 type) {
    // The bet window sends its stakes as 1 to 3, which leaves 0 free for merely looking.
    if (type == 0) {
        FQuestions.Ask(GVG3GetBetShow, match, [this, match](const TGVG3BetOrgs& orgs) {
            Data().GVG3BetOrgs = orgs;
            FBet->Open(match);
        });
        return AskBetState();
    }
    // Types count from 1 and the table from 0: type 2 costs what STRING_BetType[1] says. The match
    // is captured by value, as the reference may be gone by the time the payment is confirmed.
    Pay({.Cost = qint32(STRING_BetType[qint64(type) - 1])}, [=, this] {
        FQuestions.Once(GVG3Bet, {Data().GroupType, match, side, type},
                        [this](const TGVG3Bets& bets) { TakeBets(bets); });
        AskBetState();
    });
}

void TProcessorTopOrganization::TakeBetState(const TGVG3BetState& state) {
    auto& data = Data();
    data.GroupType = state.GroupType;
    data.CurrentBetCircle = state.Round;
    data.CurrentBetAttOrgID = state.AttackOrgID;
    data.CurrentBetDefOrgID = state.DefendOrgID;
    data.BetOrg = state.BetOrg;
    data.BetType = state.BetType;
    // Before the final has started the state is kept, but there is no match list to mark it in.
    if (FCurrentRound != TGVG3Top::ROUND_NotStarted) ShowBets();
}

void TProcessorTopOrganization::TakeBets(const TGVG3Bets& bets) {
    auto& data = Data();
    data.GroupType = bets.GroupType;
    // The last entry is taken as the current bet; an empty list leaves the one already known.
    // BetOrg is a side, not an id: with attacker 4 and defender 7, a bet on guild 7 gives 1, which
    // is also the defender's index in the bet window.
    if (!bets.Bets.isEmpty()) {
        const TUserBetInfo& last = bets.Bets.last();
        data.CurrentBetCircle = last.Round;
        data.CurrentBetAttOrgID = last.AttackOrgID;
        data.CurrentBetDefOrgID = last.DefendOrgID;
        if (last.BetOrgID == last.AttackOrgID) data.BetOrg = 0;
        if (last.BetOrgID == last.DefendOrgID) data.BetOrg = 1;
        data.BetType = last.BetType;
    }
    ShowBets();
}

void TProcessorTopOrganization::ShowBets() {
    // The match list writes to text fields that exist only after its skin has been dispatched, so
    // nothing may be redrawn before the resources are there.
    if (!IsResourcesLoadCompleted()) return;
    FBet->UpdateUI();
    FFinalMatchList->UpdateUI();
}
