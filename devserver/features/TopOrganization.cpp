/*
 * Runs the weekly guild tournament: a local round, a round between servers (GVG2) and a final with
 * bets (GVG3). Sign-ups are shared by a guild through EntriesOf, while bets belong to each
 * player's TTournament. Battles are fought when first asked for, with a seed taken from the week's
 * Monday, and kept in TPlayed; the clock then decides how much of them may be told. Handlers that
 * only read go through TTournament::Of, which copies the shared entries and pays due bets. A timer
 * for each connection sends the news.
 */
#include "Resources/Constants/CONST_TOPORGANIZATION.h"
#include "Resources/Strings/STRING_TOPORGANIZATION.h"
#include "devserver/Controls.h"
#include "devserver/GuildCup.h"
#include "devserver/Guilds.h"
#include "devserver/Letters.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

using namespace CONST_NETWORK;
using namespace CONST_TOPORGANIZATION;

namespace {
constexpr quint32 NotSignedUp = 60, SignedUp = 61, AlreadyBet = 65, Closed = 91; // of content/tables/ErrorCode.txt
constexpr quint32 GROUP = 1, RANK_Qualifies = 3, MEMBERS_Least = 5, MEMBERS_Most = 50;
constexpr quint32 CIRCLES = 3, WINS_Winners = 2;        // of the selection; with one victory it is the losers' half
// These have to lie in different halves of the final's list, because GVG3GetUserGuildInfo takes
// the first half for the winners and the second for the losers.
constexpr quint32 INDEX_Winners = 5, INDEX_Losers = 21; // where the player's guild stands in the final
constexpr int TIME_Report = 3;                          // seconds from one to the next
enum : quint32 { GVG2_CanJoin = 1, GVG2_HasJoined, GVG2_Battling, GVG2_Lost, GVG2_GoesOn };
enum : quint32 { ORG_Winners, ORG_Losers, ORG_Out, ORG_None };                  // STRING_ORGSTATUS
enum : quint32 { WAR_NotYet, WAR_None, WAR_Losers, WAR_Winners, WAR_Battling }; // STRING_GVG3WarStatus

// The player's guild in a round.
struct TEntry {
    QList<quint32> Members; // nobody: it isn't in it
    QString ApplyName;
    bool Submitted = false;
    template <class V> void Fields(V& v) { v("Members", Members)("ApplyName", ApplyName)("Submitted", Submitted); }
};
struct TEntries { // in those of a week; all members have the same ones
    quint32 Week = 0;
    TEntry Local, GVG2;
    TEntry LastGVG2; // of the week before
    // Starts a new week with empty entries and keeps the old GVG2 one only if it is from the week
    // just before: a gap of 7 days passes, one of 14 doesn't. The new value is complete before it
    // is assigned, so GVG2 is still the old one when it is read.
    void GoOn() {
        const quint32 week = CupWeek().Monday;
        if (Week != week) *this = {week, {}, {}, week - Week < 10 * DAY ? GVG2 : TEntry()};
    }
    void Fields(FieldVisitor& v) { v("Week", Week)("Local", Local)("GVG2", GVG2)("LastGVG2", LastGVG2); }
};
// One player's view: his own bets, and a copy of his guild's entries as they were at the last call
// of Of. The copy has to be saved too, since last week's bets are settled with it.
struct TTournament : TEntries {
    TUserBetInfos Bets;
    quint32 Settled = 0; // rounds of the final whose bets are paid
    void Fields(FieldVisitor& v) {
        TEntries::Fields(v);
        v("Bets", Bets)("Settled", Settled);
    }
    static TTournament& Of(Player& player);
};
// Sign-ups must be written through this reference; a change to the copy in TTournament is lost at
// the next Of. It points into a shared QHash, so don't hold it while entries of another guild may
// be added.
TEntries& EntriesOf(Player& player) {
    const quint32 guild = TGuildMember::Of(player).Guild;
    TEntries& entries = World::Here().Shared<QHash<quint32, TEntries>>(u"GuildCup"_s)[guild];
    // Week 0 marks an entry the hash has only just made. The first member with a local sign-up
    // hands over his; the rest are passed over, because Local is then no longer empty. GoOn comes
    // afterwards, as what was taken over may be from an older week.
    if (guild && entries.Week == 0) // each had his own
        for (Player* member : PlayersIn(guild))
            if (entries.Local.Members.isEmpty()) entries = member->State<TTournament>(u"TopOrganization"_s);
    entries.GoOn();
    return entries;
}

// What comes of that, fought out when it is first asked for.
struct TPlayed {
    quint32 Week = 0;
    std::optional<TCupRound> Local;
    std::optional<TGVG2BattleReports> GVG2;
    quint32 GVG2Status = ORG_None;
    std::optional<TCupFinal> Final;
    quint32 Sent = 0, GVG2Sent = 0, Rounds = 0; // of which the player has been told
};
TPlayed& Played(Player& player) {
    TPlayed& played = player.State<TPlayed>(u"TopOrganizationPlayed"_s);
    const quint32 week = CupWeek().Monday;
    if (played.Week != week) played = {.Week = week};
    return played;
}
// The number of the day, so it stays the same all week and grows by 7 from one week to the next.
// The same seed with the same guilds is what lets a battle be worked out again instead of being
// saved.
quint32 SeedOf(quint32 monday) { return monday / DAY; }

// Follows the order of the entry and leaves out those who are no longer in the guild. Callers take
// an empty Members as a sign that the guild isn't in the round.
TCupGuild Own(Player& player, const TEntry& entry) {
    const TOwnGuild own = OwnGuild(player);
    TCupGuild guild{own.OrgId, own.Name, u"Servidor 1"_s, {}};
    for (const quint32 number : entry.Members) // in the same order for all of them
        if (std::ranges::count(own.Members, number, &TBaseOrganizationMember::Identifier1))
            guild.Members += Acquaintance(player, number);
    return guild;
}

// --- The local round

const TCupRound& LocalRound(Player& player, const TEntries& state) {
    TPlayed& played = Played(player);
    if (!played.Local) {
        QList<TCupGuild> guilds;
        const TCupGuild own = Own(player, state.Local);
        const bool isIn = !own.Members.isEmpty();
        // The player's guild is left out here when it takes part, or it would stand in the round
        // twice. It goes in at index 1 afterwards, which needs at least one rival before it.
        for (const auto& other : OtherGuilds(player))
            if (!isIn || other.OrgID != own.OrgId) guilds += RivalGuild(player, other);
        if (isIn) guilds.insert(1, own);
        played.Local = FightLocalRound(guilds, SeedOf(state.Week));
    }
    return *played.Local;
}
quint32 OwnRank(Player& player, const TEntries& state) { // 0: it wasn't there
    if (Now() < CupWeek().GVGFstReportStartTimes) return 0;
    const auto& ranking = LocalRound(player, state).Ranking;
    const auto own = std::ranges::find(ranking, OwnGuild(player).Name, &TJoinOrganization::OrganizationName);
    return own == ranking.end() ? 0 : own->Rank;
}

// One report follows the other, from the start on.
quint32 Due(quint32 start, quint32 end, qsizetype reports) {
    const quint32 now = Now();
    return now < start  ? 0
           : now >= end ? quint32(reports)
                        : std::min(quint32(reports), 1 + (now - start) / TIME_Report);
}
quint32 LocalDue(Player& player, const TEntries& state) {
    const TTournamentWeek week = CupWeek();
    // Due tests the start as well, but its last argument is worked out before the call and would
    // already fight the round.
    if (Now() < week.GVGFstReportStartTimes) return 0;
    return Due(week.GVGFstReportStartTimes, week.GVGFirstEndingTimes, LocalRound(player, state).Reports.size());
}
bool IsOver(Player& player, const TEntries& state) {
    return Now() >= CupWeek().GVGFstReportStartTimes &&
           LocalDue(player, state) == quint32(LocalRound(player, state).Reports.size());
}

// --- The first round between servers

// Another guild shows how it goes when the player's isn't there.
const TGVG2BattleReports& GVG2Reports(Player& player, const TEntries& state) {
    TPlayed& played = Played(player);
    if (played.GVG2) return *played.GVG2;
    // From here on the reports count as made, and the rows below are added in place. GVG2Status
    // keeps ORG_None if the guild isn't in, even though the fights are shown.
    played.GVG2.emplace();
    const TCupGuild own = Own(player, state.GVG2);
    const bool isIn = !own.Members.isEmpty();
    const TCupGuild first = isIn ? own : RivalGuild(player, OtherGuilds(player).first());
    quint32 wins = 0;
    for (quint32 circle = 1; circle <= CIRCLES; ++circle) {
        // Each circle draws from its own eight rivals: with a remainder of 5 they are 13, 21 and
        // 29, so nobody is met twice.
        const TCupGuild other = RivalGuild(player, SeedOf(state.Week) % 8 + circle * 8);
        const TCupFight fight = FightGuilds(first, other, SeedOf(state.Week) + circle, true);
        // Reads GVG2Status when it is called. The rows of the duels therefore carry the standing
        // from before the circle, and the closing row, the one without names, carries the new one.
        const auto report = [&](bool won, const QString& winner, const QString& loser, quint32 health,
                                const QString& id) {
            const TCupGuild &winners = won ? first : other, &losers = won ? other : first;
            *played.GVG2 += {0,     circle,      winner,        winners.Name, winners.Server,
                             loser, losers.Name, losers.Server, health,       played.GVG2Status,
                             id};
        };
        for (const auto& duel : fight.Duels)
            report(duel.AttackerWon, duel.Winner, duel.Loser, duel.RestHp, duel.ReportID);
        wins += fight.AttackerWon;
        // After the first two circles the guild still counts among the winners, whatever happened.
        // The third decides: 2 or 3 wins keep it there, 1 sends it to the losers, 0 puts it out.
        if (isIn)
            played.GVG2Status = circle < CIRCLES || wins >= WINS_Winners ? ORG_Winners
                                : wins > 0                               ? ORG_Losers
                                                                         : ORG_Out;
        report(fight.AttackerWon, {}, {}, 0, {});
    }
    return *played.GVG2;
}
quint32 GVG2Due(Player& player, const TEntries& state) {
    const TTournamentWeek week = CupWeek();
    if (Now() < week.GVG2ndStartTimes) return 0;
    return Due(week.GVG2ndStartTimes, week.GVG2ndReportEndTimes, GVG2Reports(player, state).size());
}
// True before the start as well, so it says only that not everything has been told yet;
// GVG2StatusOf looks at the start itself to tell the two apart.
bool IsGVG2Battling(Player& player, const TEntries& state) {
    return Now() < CupWeek().GVG2ndStartTimes || GVG2Due(player, state) < quint32(GVG2Reports(player, state).size());
}
TGVG2BattleReports GVG2ReportsByNow(Player& player, const TEntries& state, bool asked) {
    TGVG2BattleReports reports;
    // With nothing due the reports aren't touched, so asking early doesn't fight the round before
    // the sign-up is over.
    if (const quint32 due = GVG2Due(player, state)) reports = GVG2Reports(player, state).first(due);
    for (auto& report : reports) report.IsRequest = asked;
    return reports;
}
quint32 GVG2StatusOf(Player& player, const TEntries& state) {
    if (state.GVG2.Members.isEmpty()) return Now() < CupWeek().GVG2ndEnterTimes ? GVG2_CanJoin : GVG2_Lost;
    if (Now() < CupWeek().GVG2ndStartTimes) return GVG2_HasJoined;
    if (IsGVG2Battling(player, state)) return GVG2_Battling;
    // The status can be relied on here because IsGVG2Battling, called after the start, has made
    // the reports that set it.
    return Played(player).GVG2Status == ORG_Out ? GVG2_Lost : GVG2_GoesOn;
}

// --- The final

quint32 Rounds() { // that are over
    const auto battles = CupWeek().GVG3ndTimes;
    return quint32(std::ranges::count_if(battles, [](quint32 time) { return time <= Now(); }));
}
TCupFinal MakeFinal(const Player& player, quint32 monday) {
    QList<TCupGuild> guilds;
    // Steps through the rivals by 7, which reaches each one once as long as GUILDS isn't a
    // multiple of 7. A seed that leaves 3 begins with 3, 10, 17.
    for (quint32 i = 0; i < TCupFinal::GUILDS; ++i)
        guilds += RivalGuild(player, (i * 7 + SeedOf(monday)) % TCupFinal::GUILDS);
    return {guilds, SeedOf(monday)};
}
const TCupFinal& Final(Player& player, const TEntries& state) {
    TPlayed& played = Played(player);
    if (!played.Final) {
        played.Final = MakeFinal(player, state.Week);
        // Called for what it leaves in GVG2Status, which the next line needs; the reports
        // themselves aren't used.
        GVG2Reports(player, state);
        if (played.GVG2Status == ORG_Winners || played.GVG2Status == ORG_Losers) {
            auto guilds = played.Final->Guilds;
            guilds[played.GVG2Status == ORG_Winners ? INDEX_Winners : INDEX_Losers] = Own(player, state.GVG2);
            // Built anew rather than changed in place, since the guilds are what the final's
            // results are worked out from.
            played.Final = TCupFinal(guilds, SeedOf(state.Week));
        }
    }
    return *played.Final;
}
// Borrows the cache: sets this week's results aside, lets Final fight with the past entries and
// puts them back. The empty one carries the present Monday, or Played would clear it again; the
// seed comes from past.Week. The result is a copy because the borrowed one is overwritten.
TCupFinal PastFinal(Player& player, const TEntries& past) {
    const TPlayed present = std::exchange(Played(player), {.Week = CupWeek().Monday});
    const TCupFinal final = Final(player, past);
    Played(player) = present;
    return final;
}
quint32 NextBattle() { // days, hours and minutes from Sunday on
    const auto battles = CupWeek().GVG3ndTimes;
    // After the last round the index stays on the last battle instead of running past the list.
    const QDateTime next =
        QDateTime::fromSecsSinceEpoch(battles.value(std::min<qsizetype>(Rounds(), battles.size() - 1)));
    // Qt counts Monday as 1 and Sunday as 7, and the remainder makes Sunday 0. Wednesday at 20:00
    // is 3 * DAY + 72000.
    return quint32(next.date().dayOfWeek() % 7 * DAY + QTime(0, 0).secsTo(next.time()));
}

void TellOfBet(Player& player, const TUserBetInfo& bet, quint32 gold) {
    SendLetter(player, u"Torneio de guildas"_s, gold > 0 ? u"A sua aposta venceu!"_s : u"A sua aposta perdeu"_s,
               gold > 0 ? u"Na %1ª rodada da final você ganhou %2 de ouro."_s.arg(bet.Round).arg(gold)
                        : u"Na %1ª rodada da final a outra guilda foi mais forte."_s.arg(bet.Round));
}
// Pays the rounds after Settled up to the given one: with Settled at 2 and rounds at 4, the bets
// on 3 and 4. Moving Settled at the end keeps a second call from paying them again.
void PayBets(Player& player, TTournament& state, const TCupFinal& final, quint32 rounds) {
    for (const TUserBetInfo& bet : state.Bets) {
        if (bet.Round <= state.Settled || bet.Round > rounds) continue;
        const quint32 stake = STRING_TOPORGANIZATION::STRING_BetType[qint64(bet.BetType) - 1];
        // The stake was taken when the bet was made, so twice the stake is a gain of one stake.
        const quint32 gold = final.HasWon(bet.BetOrgID, bet.Round) ? 2 * stake : 0;
        if (gold > 0) player.Earn(CONST_CHARACTER::BASEINFOINDEX_Gold, gold);
        TellOfBet(player, bet, gold);
    }
    state.Settled = rounds;
}

// As it is by now. Last week's bets are paid before the new week begins.
TTournament& TTournament::Of(Player& player) {
    TTournament& state = player.State<TTournament>(u"TopOrganization"_s);
    const quint32 week = CupWeek().Monday;
    // Must come before the entries are copied below: until then state still holds the week and the
    // GVG2 entry the bets were made under, and PastFinal needs both.
    if (state.Week != week) {
        if (std::ranges::any_of(state.Bets, [&](const auto& bet) { return bet.Round > state.Settled; }))
            PayBets(player, state, PastFinal(player, state), TCupFinal::ROUNDS); // the last week's
        state.Bets.clear();
        state.Settled = 0;
    }
    // Replaces only the entries; Bets and Settled aren't part of TEntries and stay the player's
    // own.
    static_cast<TEntries&>(state) = EntriesOf(player);
    if (!state.Bets.isEmpty() && Rounds() > state.Settled) PayBets(player, state, Final(player, state), Rounds());
    return state;
}

// --- What comes unasked

void TellLocal(Player& player, const TEntries& state) {
    TPlayed& played = Played(player);
    const quint32 due = LocalDue(player, state);
    if (due <= played.Sent) return;
    const auto& reports = LocalRound(player, state).Reports;
    while (played.Sent < due) player.Send(PACKETID_SC_TopOrganization_Report_Notify_Ret, reports[played.Sent++]);
    if (due == quint32(reports.size())) player.Send(PACKETID_SC_TopOrganization_IsNotifyReport_Ret, 0u);
}
void TellGVG2(Player& player, const TEntries& state) {
    TPlayed& played = Played(player);
    const quint32 due = GVG2Due(player, state);
    // Notes the new number and compares the old one in a single step. Unlike the local round, the
    // packet then repeats all reports so far, not only the new ones.
    if (due <= std::exchange(played.GVG2Sent, due)) return;
    player.Send(PACKETID_SC_TopOrganization_GVG2_NotifyReport_Ret, GVG2ReportsByNow(player, state, false));
    if (!IsGVG2Battling(player, state)) player.Send(PACKETID_SC_TopOrganization_GVG2_IsNotifyReport_Ret, 0u);
}
void TellFinal(Player& player, const TEntries& state) { // of those who have fought
    TPlayed& played = Played(player);
    // Enter sets the old value to the rounds already over, so only those that end while the player
    // is connected are told here.
    const quint32 rounds = Rounds(), before = std::exchange(played.Rounds, rounds);
    if (rounds <= before) return;
    const TCupFinal& final = Final(player, state);
    for (quint32 i = 0; i < TCupFinal::GUILDS; ++i)
        if (final.Victories[i] >= before)
            player.Send(PACKETID_SC_TopOrganization_GVG3_GetTopNotify_Ret,
                        TGVG3TopNotify{GROUP, rounds, final.Org(i, rounds), NextBattle(), 0});
}

// Keys of people outside the guild are dropped before counting, so the limits of 5 and 50 hold for
// real members. The entry is replaced only when all is in order; a refusal leaves it untouched.
void Enter(TEntry& entry, Player& player, const TFriendKeys& members) {
    if (!entry.Members.isEmpty()) throw Refusal{SignedUp};
    TEntry entered{.ApplyName = player.Character.NickName};
    for (const auto& member : OwnGuild(player).Members)
        if (std::ranges::find(members.Keys, member.Identifier1, &TFriendKey::Identifier1) != members.Keys.end())
            entered.Members += member.Identifier1;
    if (entered.Members.size() < MEMBERS_Least || entered.Members.size() > MEMBERS_Most) throw Refusal{Refusal::Failed};
    entry = entered;
}
void Submit(TEntry& entry) {
    if (entry.Members.isEmpty()) throw Refusal{NotSignedUp};
    entry.Submitted = true;
}
// Submitted belongs to the whole entry, so every member shows the same flag. Anyone who has left
// the guild since is missing from the answer.
TEnteredMembers Entered(Player& player, const TEntry& entry) {
    TEnteredMembers entered{.ApplyName = entry.ApplyName};
    for (const auto& member : OwnGuild(player).Members)
        if (entry.Members.contains(member.Identifier1))
            entered.Members +=
                {member.Identifier0, member.Identifier1, member.PlayerName, member.PlayerLevel, entry.Submitted};
    return entered;
}
void OnlyIn(quint32 phase, quint32 now) {
    if (phase != now) throw Refusal{Closed};
}
void OnlyWhileLocalSignUp() {
    const TTournamentWeek week = CupWeek();
    OnlyIn(TYPE_JoinStart, week.LocalPhase(Now()));
    // The phase alone doesn't close the sign-up; it also ends at this time.
    if (Now() >= week.GVGFstEndingReportClearTimes) throw Refusal{Closed};
}

// The world goes on to what the player wants to see, if need be in the next week.
QString Moment() {
    const auto moments = CupMoments();
    const auto next = std::ranges::find_if(moments, [](const TCupMoment& moment) { return moment.Time > Now(); });
    return std::prev(next)->Name;
}
void GoOnTo(const QString& wanted) {
    const auto moments = CupMoments();
    const auto moment = std::ranges::find(moments, wanted, &TCupMoment::Name);
    if (moment == moments.end() || wanted == Moment()) return;
    const qint64 ahead = qint64(moment->Time) - Now();
    // Time only goes forward: a moment 2 days ago is reached by skipping 5 days, into the next
    // week.
    World::Here().Skip(ahead > 0 ? ahead : ahead + WEEK);
}
} // namespace

void AnswersTopOrganization(GameAnswers& answers) {
    QStringList moments;
    for (const TCupMoment& moment : CupMoments()) moments += moment.Name;
    Controls::Add(u"Guild tournament"_s,
                  {moments, [](Player&) { return Moment(); }, [](Player&, const QString& moment) { GoOnTo(moment); }});
    answers.Enter([](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        // Forgets what was sent, so a player who comes in again gets this week's reports from the
        // first on. Rounds of the final already over are marked as told in the next step.
        Played(player) = {};
        Played(player).Rounds = Rounds();
        // Runs as often as reports come due, so they normally arrive one at a time. Going through
        // Of also settles bets for a player who asks for nothing. The player has to live as long
        // as this timer, which holds him by reference.
        connection.Every(TIME_Report * 1000, u"TopOrganization"_s, [&player] {
            const TTournament& state = TTournament::Of(player);
            TellLocal(player, state);
            TellGVG2(player, state);
            TellFinal(player, state);
        });
    });

    On(answers, GVG1Apply, [](Player& player, const TFriendKeys& members) {
        OnlyWhileLocalSignUp();
        Enter(EntriesOf(player).Local, player, members);
    });
    On(answers, GVG1SubmitBtlData, [](Player& player) {
        OnlyWhileLocalSignUp();
        Submit(EntriesOf(player).Local);
    });
    On(answers, GVG1GetGuildApply,
       [](Player& player, quint32) { return quint32(!TTournament::Of(player).Local.Members.isEmpty()); });
    On(answers, GVG1IsSubmitBtlData, [](Player& player) { return quint32(TTournament::Of(player).Local.Submitted); });
    On(answers, GVG1GetApplyMember, [](Player& player) { return Entered(player, TTournament::Of(player).Local); });
    On(answers, GVG1GetGuildNo, [](Player& player, quint32) { return OwnRank(player, TTournament::Of(player)); });
    On(answers, GVG1IsNotifyReport, [](Player& player) {
        return quint32(Now() >= CupWeek().GVGFstReportStartTimes && !IsOver(player, TTournament::Of(player)));
    });
    On(answers, GVG1GetBtlRet, [](Player&, quint32) {});
    On(answers, GVG1GetGuildNo3, [](Player& player) {
        TOrganizationTop3 best;
        // Stays empty until the last report is out, so the places aren't given away early.
        if (const TTournament& state = TTournament::Of(player); IsOver(player, state))
            for (const auto& guild : LocalRound(player, state).Ranking)
                if (guild.Rank <= RANK_Qualifies) best.Rankings += {guild.Rank, guild.OrganizationName};
        return best;
    });
    On(answers, GVG1GetGuildTop, [](Player& player, quint32) {
        const TTournament& state = TTournament::Of(player);
        TJoinOrganizations guilds;
        if (Now() < CupWeek().GVGFstReportStartTimes) return guilds;
        const TCupRound& round = LocalRound(player, state);
        const auto told = round.Reports.first(LocalDue(player, state));
        const bool isOver = told.size() == round.Reports.size();
        for (const auto& guild : round.Ranking) { // who still fights has no place yet
            // A guild is out once a report already told names its place as the loser's. Those not
            // yet beaten show 0 until all reports are out, which is how the first one gets his
            // place at last.
            const bool isOut = std::ranges::find(told, guild.Rank, &TTopOrganizationReport::LoseOrgRank) != told.end();
            guilds += {isOut || isOver ? guild.Rank : 0, guild.OrganizationName, guild.IsOut && isOut};
        }
        return guilds;
    });
    On(answers, GVG1GetBtlReport, [](Player& player, quint32 type) {
        const TTournament& state = TTournament::Of(player);
        TOrganizationReports reports;
        // Type 0 picks the reports without a winner's name, any other type those with one.
        if (const quint32 due = LocalDue(player, state))
            for (const auto& report : LocalRound(player, state).Reports.first(due))
                if (report.WinName.isEmpty() == (type == 0)) reports.Reports += report;
        return reports;
    });
    On(answers, GVG1GetUserWinTop, [](Player& player) {
        const TTournament& state = TTournament::Of(player);
        return !IsOver(player, state) ? TSequenceRankings() : LocalRound(player, state).Streaks;
    });

    On(answers, GVG2GetApplyGuildInfo, [](Player& player) {
        const TTournament& state = TTournament::Of(player);
        QList<TJoinGVG2MatchOrg> guilds;
        // The player's own guild is listed only with a local place from 1 to 3, the same condition
        // under which GVG2Apply lets it in.
        if (const quint32 rank = OwnRank(player, state); rank > 0 && rank <= RANK_Qualifies)
            guilds += {OwnGuild(player).OrgId, OwnGuild(player).Name, u"Servidor 1"_s, GVG2StatusOf(player, state)};
        for (quint32 i = 0; i < TCupFinal::GUILDS; ++i) {
            const TCupGuild other = RivalGuild(player, i);
            guilds += {other.OrgId, other.Name, other.Server, GVG2_HasJoined};
        }
        return guilds;
    });
    const auto onlyWhileGVG2SignUp = [] { OnlyIn(TYPE_GVG2JoinStart, CupWeek().GVG2Phase(Now())); };
    On(answers, GVG2Apply, [=](Player& player, const TFriendKeys& members) {
        onlyWhileGVG2SignUp();
        TEntries& state = EntriesOf(player);
        if (const quint32 rank = OwnRank(player, state); rank == 0 || rank > RANK_Qualifies) throw Refusal{Closed};
        Enter(state.GVG2, player, members);
    });
    On(answers, GVG2SubmitBtlData, [=](Player& player) {
        onlyWhileGVG2SignUp();
        Submit(EntriesOf(player).GVG2);
    });
    On(answers, GVG2GetApplyMember, [](Player& player) { return Entered(player, TTournament::Of(player).GVG2); });
    On(answers, GVG2IsSubmitBtlData, [](Player& player) { return quint32(TTournament::Of(player).GVG2.Submitted); });
    On(answers, GVG2OpenReportWindows, [](Player&, quint32) {});
    On(answers, GVG2IsNotifyReport,
       [](Player& player) { return quint32(IsGVG2Battling(player, TTournament::Of(player))); });
    On(answers, GVG2HistoryReport,
       [](Player& player) { return GVG2ReportsByNow(player, TTournament::Of(player), true); });

    On(answers, GVG3GetUserGuildInfo, [](Player& player) {
        const TCupFinal& final = Final(player, TTournament::Of(player));
        const auto own = std::ranges::find(final.Guilds, OwnGuild(player).OrgId, &TCupGuild::OrgId);
        if (own == final.Guilds.end()) return TGVG3Own{WAR_None, 0};
        const auto index = quint32(own - final.Guilds.begin());
        const TGVG3Top32Org org = final.Org(index, Rounds());
        const quint32 half = index < TCupFinal::GUILDS / 2 ? WAR_Winners : WAR_Losers;
        // The place is known after a second defeat or at the end of all rounds. It is GUILDS
        // halved once per round: of 32 guilds, Round 3 gives 4.
        const bool isDecided = org.LoseCount == 2 || Rounds() == TCupFinal::ROUNDS;
        return TGVG3Own{half, isDecided ? TCupFinal::GUILDS >> org.Round : 0};
    });
    On(answers, GVG3GetLastWeekCan, [](Player&) { return 0u; });
    On(answers, GVG3GetLastWeek, [](Player& player, quint32) {
        const TCupFinal final =
            PastFinal(player, {.Week = CupWeek().Monday - WEEK, .GVG2 = TTournament::Of(player).LastGVG2});
        TGVG3Top32Orgs guilds;
        for (quint32 i = 0; i < TCupFinal::GUILDS; ++i) guilds += final.Org(i, TCupFinal::ROUNDS);
        return guilds;
    });
    On(answers, GVG3OpenReportWindows, [](Player&, quint32) {});
    On(answers, GVG3GetTop, [](Player& player, quint32) {
        TGVG3Top top{.GroupType = GROUP};
        // Keeps the final from being made before the round that feeds it is told to the end.
        if (Now() < CupWeek().GVG2ndReportEndTimes) return top;
        const TCupFinal& final = Final(player, TTournament::Of(player));
        top.Round = Rounds() == TCupFinal::ROUNDS ? qint32(TGVG3Top::ROUND_Over) : qint32(Rounds());
        top.NextBattle = NextBattle();
        for (quint32 i = 0; i < TCupFinal::GUILDS; ++i) top.Orgs += final.Org(i, Rounds());
        return top;
    });
    On(answers, GVG3GetReport, [](Player& player, const TGVG3Match& match) {
        const TCupFinal& final = Final(player, TTournament::Of(player));
        // Rounds still to come are refused, since their result can already be worked out and would
        // help a bet.
        if (match.Round > Rounds() || !final.IsMatch(match)) return TGVG3Report{.Result = Refusal::Failed};
        const TCupFight fight = final.Fight(match);
        TGVG3Report report{.Orgs = fight.Orgs};
        for (const auto& duel : fight.Duels) {
            // Orgs holds the attacker first and the defender second, so the winner of each duel
            // picks the side that its guild's name is taken from.
            const auto &won = fight.Orgs[duel.AttackerWon ? 0 : 1], &lost = fight.Orgs[duel.AttackerWon ? 1 : 0];
            report.Reports += {1,
                               match.Round,
                               duel.Winner,
                               won.OrgName,
                               won.ServerName,
                               duel.Loser,
                               lost.OrgName,
                               lost.ServerName,
                               duel.RestHp,
                               ORG_None,
                               duel.ReportID};
        }
        return report;
    });

    On(answers, GVG3GetBetShow, [](Player& player, const TGVG3Match& match) {
        const TCupFinal& final = Final(player, TTournament::Of(player));
        TGVG3BetOrgs sides;
        // The indexes come from the client and are used on Guilds below, so the match has to be
        // checked first.
        if (!final.IsMatch(match)) return sides;
        for (const quint32 index : {match.AttackIndex, match.DefendIndex}) {
            const TCupGuild& guild = final.Guilds[index];
            // The last value is made from seed and guild and so stays the same all week, between
            // 20 and 199: seed 10 with guild 5 gives 20 + 195 % 180 = 35.
            sides += {guild.OrgId, guild.Name, guild.Server, 20 + (final.Seed + guild.OrgId * 37) % 180};
        }
        return sides;
    });
    On(answers, GVG3GetBetState, [](Player& player, quint32) {
        const TTournament& state = TTournament::Of(player);
        // The last bet is enough to look at, because bets are added in the order of the rounds.
        // Once its round is over the player counts as not having bet.
        if (state.Bets.isEmpty() || state.Bets.last().Round <= Rounds()) return TGVG3BetState{.GroupType = GROUP};
        const TUserBetInfo& bet = state.Bets.last();
        return TGVG3BetState{GROUP,      bet.Round, bet.AttackOrgID, bet.DefendOrgID, bet.BetOrgID == bet.DefendOrgID,
                             bet.BetType};
    });
    On(answers, GVG3Bet, [](Player& player, const TGVG3BetAsk& bet) {
        TTournament& state = TTournament::Of(player);
        const quint32 stake = STRING_TOPORGANIZATION::STRING_BetType[qint64(bet.BetType) - 1];
        // Only the very next round is open: after 2 rounds that is 3. The time is tested before
        // Final is called, so the final isn't made early here.
        if (Now() < CupWeek().GVG2ndReportEndTimes || bet.Match.Round != Rounds() + 1 || stake == 0 ||
            !Final(player, state).IsMatch(bet.Match))
            throw Refusal{Refusal::Failed};
        if (!state.Bets.isEmpty() && state.Bets.last().Round == bet.Match.Round) throw Refusal{AlreadyBet};
        player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, stake);
        // BetOrg 1 stands for the defender and everything else for the attacker. The guild's
        // number is saved instead, and GVG3GetBetState turns it back into that flag.
        state.Bets += {bet.Match.Round, bet.Match.AttackOrgID, bet.Match.DefendOrgID,
                       bet.BetOrg == 1 ? bet.Match.DefendOrgID : bet.Match.AttackOrgID, bet.BetType};
        return TGVG3Bets{GROUP, state.Bets};
    });
}
