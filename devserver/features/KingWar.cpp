/*
 * A knockout war of 32 between the player and rivals, played twice a month without a timer.
 * TKingWar::Of compares the stored state with the calendar and fights the rounds that are missing,
 * so requests have to go through it to see the present state. FightRound pairs those still in,
 * settles the bets and hands out medals; only fights of the player are real battles. Deployments
 * and bets change the state between rounds, and Top32 shows it.
 */
#include "Processors/Game/Lobby/Ladders/KingWar/KingWarPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "devserver/Ladders.h"
#include "devserver/Letters.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/game/BattleReport.h"
#include "devserver/game/On.h"
#include "devserver/site/FightPages.h"

#include <QDateTime>

using namespace CONST_CONFIGVALUE;

namespace {
constexpr quint32 AlreadyBet = 65; // of content/tables/ErrorCode.txt
constexpr quint32 Closed = 91, NoDeployments = 92, IsOut = 93;
// Both numbers belong together: five rounds halve 32 down to one.
constexpr qsizetype PLAYERS = 32;
constexpr int ROUNDS = 5;
constexpr quint32 AGENT_Player = 1, SERVER_Player = 1, FIRST_Identifier = 1000; // of the rivals
constexpr quint32 MEDALS_Won = 40, MEDALS_Lost = 10, MEDALS_Bet = 20;

quint32 Medal() { return Config(CONST_CONFIGVALUE::KingBattleMall).ToUInt(); }

// The war of this half of the month: players sign up until the second day at five, it begins on the fourth at five, and
// from the sixth on each day has brought a round.
struct TCalendar {
    qint32 War;
    bool SignUp, HasBegun;
    int Rounds;

    TCalendar() {
        const QDateTime now = QDateTime::fromSecsSinceEpoch(Now());
        const QDate date = now.date();
        // The hour of five ends with 17:00, so the evening begins at 17:01.
        const bool second = date.day() > 15, evening = now.time() >= QTime(17, 1);
        // The second half starts on the 16th, which becomes day 1; the 31st is day 16.
        const int day = second ? date.day() - 15 : date.day();
        // One higher from each half to the next, also across the new year, so that a new war shows
        // by a different number.
        War = (date.year() * 12 + date.month()) * 2 + second;
        SignUp = day == 1 || (day == 2 && !evening);
        HasBegun = day > 4 || (day == 4 && evening);
        // Day 5 gives 0, day 6 gives 1 and day 10 gives 5, where it stays until the half is over.
        Rounds = std::clamp(day - 5, 0, ROUNDS);
    }
};

struct TEntrant {
    quint32 Rival = 0; // a RivalPlayers() number; 0: the player
    // An odd group is still in, an even one is out: a win adds 2, a loss 1. The final sets groups
    // of its own.
    quint32 Group = TPVPKingPlayer::GROUP_First;
    template <class V> void Fields(V& v) { v("Rival", Rival)("Group", Group); }
};
struct TKingWar {
    qint32 War = 0, Rounds = 0; // those that are over
    quint32 Sent = 0;           // deployments; 0: he doesn't take part
    TTeam Team;                 // as it was sent last
    QList<TEntrant> Entrants;
    QList<TPVPKingReport> Reports;
    QList<TPVPKingBet> Bets;
    void Fields(FieldVisitor& v) {
        // The team is stored part by part, so a part that isn't named here isn't kept with the
        // state.
        v("War", War)("Rounds", Rounds)("Sent", Sent)("Team", Team.Fighters)("Entrants", Entrants)("Reports", Reports);
        v("Bets", Bets)("Mount", Team.Mount)("MountPower", Team.MountPower)("Pet", Team.Pet);
        v("Formation", Team.Formation)("Emblem", Team.Emblem)("Ring", Team.Ring)("User", Team.User);
    }
    static TKingWar& Of(Player& player); // as it is by now
};

TPVPKingName NameOf(const Player& player, quint32 rival) {
    if (rival == 0) return {AGENT_Player, SERVER_Player, player.Character.Identifier1, player.Character.NickName};
    // The rivals count from 1, as 0 is the player, so the index is one lower.
    const TRivalPlayer other = RivalPlayers(player)[rival - 1];
    return {other.Agent, other.ServerID, FIRST_Identifier + other.Identifier, other.Name};
}
TTeam TeamIn(const Player& player, const TKingWar& state, quint32 rival) {
    // His team as he last deployed it, not as it is now. A rival brings as many fighters as that
    // team has.
    if (rival == 0) return state.Team;
    return TeamOf(RivalPlayers(player)[rival - 1], state.Team.Fighters.size());
}

void Draw(const Player& player, TKingWar& state) { // the places
    constexpr qsizetype step = 7;                  // so that the best ones don't meet at once
    QList<quint32> names;
    if (state.Sent > 0) names += 0;
    for (const TRivalPlayer& rival : RivalPlayers(player))
        if (names.size() < PLAYERS) names += rival.Identifier;
    // 7 and 32 have no common divisor, so each name gets exactly one place: index 7 first, then
    // 14, 21 and so on, with index 0 last. That is the player's place if he takes part. The list
    // must hold 32 names.
    for (qsizetype i = 0; i < PLAYERS; ++i) state.Entrants += TEntrant{names[(i + 1) * step % PLAYERS]};
}

// Only the player's own fights are fought out. Among the others the stronger one has the better chance.
bool Defends(const Player& player, const TKingWar& state, const TEntrant& attacker, const TEntrant& defender) {
    const auto chance = [&](const TEntrant& entrant) {
        // Worked out from war, round and rival instead of drawn, so the same fight comes out the
        // same each time. It mustn't be asked for the player, whose 0 has no rival behind it.
        const quint32 luck = quint32(state.War * 31 + state.Rounds * 7) + entrant.Rival * 13;
        // The power counts for 80 to 120 percent, so a rival with less than two thirds of the
        // other's power can't win. If both are equal, the attacker wins.
        return RivalPlayers(player)[entrant.Rival - 1].Power * (80 + luck % 41);
    };
    return chance(defender) > chance(attacker);
}
bool DefendsOwn(Player& player, TKingWar& state, const TEntrant& attacker, const TEntrant& defender) {
    const auto fight = FightBattle(TeamIn(player, state, attacker.Rival), TeamIn(player, state, defender.Rival),
                                   quint32(state.War + state.Rounds));
    const bool defends = !BattleWon(*fight);
    // Rounds still has the number of the current round, counted from 0.
    state.Reports += {NameOf(player, attacker.Rival), NameOf(player, defender.Rival), defends, quint32(state.Rounds),
                      FightPages::Keep(fight)};
    // Both sides are equal if he defended and held, or attacked and broke through; then he gets 40
    // medals, otherwise 10.
    player.Give(Medal(), defends == (defender.Rival == 0) ? MEDALS_Won : MEDALS_Lost);
    return defends;
}

void FightRound(Player& player, TKingWar& state) {
    // Pointers into Entrants, so the list mustn't grow or shrink during the round. The order
    // stays, so winners of neighbouring pairs meet next.
    QList<TEntrant*> left;
    for (TEntrant& each : state.Entrants)
        if (each.Group % 2 == 1) left += &each;
    // Taken before the groups change: two left means that this is the final.
    const bool last = left.size() == 2;
    for (qsizetype i = 0; i + 1 < left.size(); i += 2) {
        TEntrant &attacker = *left[i], &defender = *left[i + 1];
        const bool isOwn = attacker.Rival == 0 || defender.Rival == 0;
        const bool defends =
            isOwn ? DefendsOwn(player, state, attacker, defender) : Defends(player, state, attacker, defender);
        TEntrant &winner = defends ? defender : attacker, &loser = defends ? attacker : defender;
        winner.Group = last ? TPVPKingPlayer::GROUP_King : winner.Group + 2;
        loser.Group = last ? TPVPKingPlayer::GROUP_Second : loser.Group + 1;
        // Bets are compared by name, and only those placed for this round can win.
        for (TPVPKingBet& bet : state.Bets)
            if (bet.Round == quint32(state.Rounds) && bet.Who.Is(NameOf(player, winner.Rival))) {
                bet.Outcome = TPVPKingBet::BET_Won;
                player.Give(Medal(), MEDALS_Bet);
            }
    }
    // What is still open after all fights was set on somebody who lost.
    for (TPVPKingBet& bet : state.Bets)
        if (bet.Outcome == TPVPKingBet::BET_Open) bet.Outcome = TPVPKingBet::BET_Lost;
    // Raised last, as luck, reports and bets of this round all go by the old number.
    ++state.Rounds;
}

TKingWar& TKingWar::Of(Player& player) {
    TKingWar& state = player.State<TKingWar>(u"KingWar"_s);
    const TCalendar now;
    const auto fightUntil = [&](int rounds) {
        // The places are drawn once, when the war is first looked at after its beginning; by then
        // it is settled whether he takes part.
        if (state.Entrants.isEmpty()) Draw(player, state);
        while (state.Rounds < rounds) FightRound(player, state);
    };
    if (state.War != now.War) { // the last one is fought to its end
        // Counted before the missing rounds, so that the letter names only the medals that they
        // bring, not those he had already.
        const quint32 had = player.Items.Count(Medal());
        // A war in which he neither took part nor bet is dropped without being fought.
        if (state.Sent > 0 || !state.Bets.isEmpty()) fightUntil(ROUNDS);
        if (const quint32 won = player.Items.Count(Medal()) - had)
            SendLetter(player, u"Mestre da vila"_s, u"Guerra dos reis"_s,
                       u"A guerra acabou. As suas %1 medalhas já estão na mochila."_s.arg(won));
        state = {.War = now.War};
    }
    // On the evening of day 4 no round is over yet, but the places are drawn, so the bets can
    // begin.
    if (now.HasBegun) fightUntil(now.Rounds);
    return state;
}

TPVPKingPlayer Shown(const Player& player, const TEntrant& entrant) {
    TPVPKingPlayer shown{.Who = NameOf(player, entrant.Rival), .Group = entrant.Group};
    if (entrant.Rival == 0) {
        shown.ServerName = u"Servidor 1"_s;
        shown.HeroId = player.Heros[0].Hero.Identifier;
        shown.Level = player.Level();
        shown.FightPower = player.FightingPower();
    } else {
        const TRivalPlayer other = RivalPlayers(player)[entrant.Rival - 1];
        shown.ServerName = other.Server;
        shown.HeroId = other.Hero;
        shown.Level = other.Level;
        shown.FightPower = other.Power;
    }
    return shown;
}
TPVPKingPlayer Self(const Player& player, const TKingWar& state) {
    if (state.Sent == 0) return {};
    const auto own = std::ranges::find(state.Entrants, 0u, &TEntrant::Rival);
    // Before the draw he isn't among the entrants, so a fresh entrant stands for him in the first
    // group.
    TPVPKingPlayer self = Shown(player, own == state.Entrants.end() ? TEntrant() : *own);
    // These are all his, since only his own fights leave a report.
    self.PVPKingReports = state.Reports;
    return self;
}
TPVPKingTop32 Top32(Player& player) {
    const TKingWar& state = TKingWar::Of(player);
    TPVPKingTop32 war{.Self = Self(player, state), .UseCount = state.Sent, .Bets = state.Bets};
    for (const TEntrant& entrant : state.Entrants) war.Players += Shown(player, entrant);
    return war;
}
// Its button calls him to sign up, unless he has done so.
void Tell(Player& player) { player.Send(KingWarTop32.Answers, 0u, Top32(player)); }
} // namespace

// The player's medals of a war are there as soon as somebody asks how it went, or when the next one begins.
void AnswersKingWar(GameAnswers& answers) {
    Player::EachDay(u"KingWar"_s, [](Player& player, qint32) {
        // The state is read directly here, as Of would already have moved it to the new war and
        // the two numbers would be equal. Tell then goes through Of, which ends the old war and
        // sends the letter.
        if (player.State<TKingWar>(u"KingWar"_s).War != TCalendar().War) Tell(player);
    });
    On(answers, KingWarTop32, Top32);
    answers.Enter([](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        if (player.State<TKingWar>(u"KingWar"_s).Sent > 0) Tell(player);
    });
    On(answers, KingWarApply, [](Player& player) {
        TKingWar& state = TKingWar::Of(player);
        // Only the first deployment is bound to the days of signing up. Later ones replace the
        // team for the rounds to come, up to the number in the configuration.
        if (state.Sent == 0 && !TCalendar().SignUp) throw Refusal{Closed};
        if (state.Sent > 0 && !Self(player, state).Fights()) throw Refusal{IsOut};
        if (state.Sent >= Config(CONST_CONFIGVALUE::KingBattle).ToUInt()) throw Refusal{NoDeployments};
        ++state.Sent;
        state.Team = TeamOf(player);
    });
    On(answers, KingWarBet, [](Player& player, const TPVPKingName& who) {
        TKingWar& state = TKingWar::Of(player);
        // Before the draw there are no entrants, so a bet is refused.
        const auto chosen = std::ranges::find_if(
            state.Entrants, [&](const TEntrant& each) { return NameOf(player, each.Rival).Is(who); });
        if (chosen == state.Entrants.end() || chosen->Group % 2 == 0) throw Refusal{Refusal::Failed};
        // Rounds stays the same until the next one is fought, so an equal number means that he has
        // already bet on this round.
        if (!state.Bets.isEmpty() && state.Bets.last().Round == quint32(state.Rounds)) throw Refusal{AlreadyBet};
        player.Pay(CONST_CHARACTER::BASEINFOINDEX_SilverCoin, Config(KINGWAR_BetCost).ToUInt());
        state.Bets += {NameOf(player, chosen->Rival), quint32(state.Rounds)};
    });
    On(answers, KingWarBuy, [](Player& player, const TPointMallBuy& purchase) {
        BuyForItems(player, u"KingBattleMall"_s, purchase, Medal());
    });
}
