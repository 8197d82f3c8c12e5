/*
 * Plays the guild tournament by computing its battles from seeds. FightGuilds is the core: it sets
 * members against each other one at a time and carries wins and wounds from duel to duel.
 * FightLocalRound chains such fights into a ranking, while TCupFinal plays a whole bracket when it
 * is constructed and keeps just the victories. A match of the final is fought again from the same
 * seed when somebody wants to see it, so the seeds and the fighters' values must not depend on
 * anything that changes in between.
 */
#include "devserver/GuildCup.h"

#include "devserver/Ladders.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/game/BattleReport.h"
#include "devserver/site/FightPages.h"

namespace {
constexpr quint32 WINS_Leave = 3, MEMBERS = 5, NAME_First = 1000;

// All values come from the member's strength and name, so the same member always fights with the
// same ones. Strength 84 gives 6720 health; the hash of the name adds 0 to 9 to the speed, which
// tells equals apart.
TFighter FighterOf(const TRivalPlayer& member) {
    const auto row = TableCells(u"BaseHero"_s)[member.Hero];
    TFighter fighter{qint32(member.Hero), 1, row[u"NormalAttack"_s].toInt()};
    fighter.Level = qint32(member.Level);
    fighter.Name = member.Name;
    fighter.Health = 80.0 * member.Strength;
    fighter.Power = 14.0 * member.Strength;
    fighter.Defence = 1.2 * member.Strength;
    fighter.Speed = 50 + double(qHash(member.Name) % 10);
    return fighter;
}

// Walks through the battle in its order and keeps the last health reported for the camp. A NaN
// reports none and is skipped; without any report the value from before the battle stands. One
// number is enough because each team has one fighter.
double HealthLeft(const TBattleInfo& battle, qint32 camp, double before) {
    for (const auto& turn : battle.TurnInfos)
        for (const auto& active : turn.ActiveInfos)
            for (const auto& target : active.TargetInfos)
                if (target->TargetCamp == camp && !std::isnan(target->ResultInfo.CurHp))
                    before = target->ResultInfo.CurHp;
    return before;
}

TGVG3BattleOrg Shown(const TCupGuild& guild) {
    TGVG3BattleOrg org{guild.OrgId, guild.Name, guild.Server, {}};
    for (const auto& member : guild.Members) {
        const auto digest = Create<TOrgMemberDigest>();
        digest->Name = member.Name;
        digest->Level = member.Level;
        digest->TemplateID = member.Hero;
        org.Members += digest;
    }
    return org;
}
} // namespace

TCupFight FightGuilds(const TCupGuild& attacker, const TCupGuild& defender, quint32 seed, bool keeps) {
    TCupFight fight{.Orgs = {Shown(attacker), Shown(defender)}};
    const TCupGuild* guilds[] = {&attacker, &defender};
    // For each side: who is up, his victories in a row, and the wounds he brings along.
    qsizetype next[] = {0, 0};
    quint32 wins[] = {0, 0};
    double wounds[] = {0, 0};
    while (next[0] < attacker.Members.size() && next[1] < defender.Members.size()) {
        TTeam teams[2];
        for (int side : {0, 1}) {
            teams[side].Fighters = {FighterOf(guilds[side]->Members[next[side]])};
            teams[side].Fighters[0].Wounds = wounds[side];
        }
        // The number of duels so far is added to the seed, so that each duel of a fight has its
        // own and still comes out alike when repeated.
        const auto battle = FightBattle(teams[0], teams[1], seed + quint32(fight.Duels.size()));
        const int winner = BattleWon(*battle) ? 0 : 1, loser = 1 - winner;
        const TFighter &won = teams[winner].Fighters[0], &lost = teams[loser].Fighters[0];
        const double left = HealthLeft(*battle, winner, won.Health - won.Wounds);
        // Overwritten by each duel, so the last one decides the fight. If a guild has no members
        // there is no duel, and the defender counts as the winner.
        fight.AttackerWon = winner == 0;
        // The victory is counted here, before the limit is tested below. Health is rounded up, so
        // a winner with a trace of it left shows 1 percent and not 0: 3720 of 6720 shows 56.
        fight.Duels += {winner == 0,
                        won.Name,
                        lost.Name,
                        ++wins[winner],
                        quint32(std::ceil(100 * left / won.Health)),
                        keeps ? FightPages::Keep(battle) : QString()};
        fight.Orgs[loser].Members[next[loser]]->IsDead = 1;
        ++next[loser];
        wins[loser] = 0;
        wounds[loser] = 0;
        // A third of what he lacks stays with him: with 3720 of 6720 left he lacks 3000, and
        // begins the next duel with 1000 wounds.
        wounds[winner] = (won.Health - left) / 3; // he takes breath
        if (wins[winner] < WINS_Leave) continue;
        fight.Orgs[winner].Members[next[winner]]->IsThreeWins = 1;
        // He leaves unbeaten, so the one after him starts without victories or wounds.
        ++next[winner];
        wins[winner] = 0;
        wounds[winner] = 0;
    }
    return fight;
}

TCupGuild RivalGuild(const Player& player, quint32 number) {
    static constexpr Text whose[] = {u"da Névoa", u"do Vale", u"da Lua", u"do Trovão"};
    static constexpr Text who[] = {u"Lobos",   u"Corvos",  u"Garças", u"Tigres",
                                   u"Raposas", u"Dragões", u"Grous",  u"Carpas"};
    // The first 32 numbers give different names, as the second word changes after every eight.
    // Number 9 is Corvos do Vale of Servidor 4; Servidor 1 is kept for the guilds of this world.
    TCupGuild guild{100 + number,
                    who[number % std::size(who)] + u' ' + whose[number / std::size(who) % std::size(whose)],
                    u"Servidor %1"_s.arg(2 + number % 7),
                    {}};
    for (quint32 i = 0; i < MEMBERS; ++i) {
        // Each guild has its own five names: number 9 takes 1045 to 1049.
        TRivalPlayer member{.Name = RivalName(NAME_First + number * MEMBERS + i)};
        member.Hero = LookOf(member.Name);
        // Between 84 and 110. The members of number 9 get 93, 99, 105, 84 and 90.
        member.Strength = 84 + (number * 10 + i * 6) % 27;
        member.Level = LevelBeside(player, member.Strength);
        guild.Members += member;
    }
    return guild;
}

// Strong ones and weaker ones go.
TCupGuild RivalGuild(Player& player, const TBaseOrganiztionList& listed) {
    TCupGuild guild{listed.OrgID, listed.OrgName, u"Servidor 1"_s, {}};
    const auto members = MembersOf(player, listed.OrgID);
    // Picks evenly across the list: of 12 members those at 0, 2, 4, 7 and 9. With fewer than five
    // some fight more than once.
    for (qsizetype i = 0; i < MEMBERS; ++i) guild.Members += members[i * members.size() / MEMBERS];
    return guild;
}

// The last two meet, the winner meets the next one, and so on up to the first.
TCupRound FightLocalRound(QList<TCupGuild> guilds, quint32 seed) {
    TCupRound round;
    const auto place = [&](const TCupGuild& guild) {
        // Guilds are placed from the last rank upwards: of four, the first loser gets 4, the next
        // 3. Prepending keeps the ranking in order, and the list of guilds must keep its size
        // meanwhile.
        const auto rank = quint32(guilds.size()) - quint32(round.Ranking.size());
        round.Ranking.prepend({rank, guild.Name, rank > 3});
        return rank;
    };
    // There must be at least one guild. The best so far is the attacker in each fight.
    TCupGuild best = guilds.last();
    for (qsizetype i = guilds.size() - 1; i-- > 0;) {
        const TCupGuild other = guilds[i];
        const TCupFight fight = FightGuilds(best, other, ++seed, true);
        const TCupGuild &winner = fight.AttackerWon ? best : other, &loser = fight.AttackerWon ? other : best;
        for (const auto& duel : fight.Duels) {
            const bool byBest = duel.AttackerWon;
            const QString &won = (byBest ? best : other).Name, &lost = (byBest ? other : best).Name;
            round.Reports += {duel.Winner, won, duel.Loser, lost, duel.SequenceWins, duel.RestHp, 0, duel.ReportID};
            // One entry for each player, with his longest streak of the whole round.
            const auto known = std::ranges::find(round.Streaks, duel.Winner, &TSequenceRanking::PlayerName);
            if (known == round.Streaks.end()) round.Streaks += {0, duel.Winner, won, duel.SequenceWins};
            else known->SequenceWins = std::max(known->SequenceWins, duel.SequenceWins);
        }
        // A line without player names closes each fight; it carries the rank at which the loser is
        // out.
        round.Reports += {{}, winner.Name, {}, loser.Name, 0, 0, place(loser), {}};
        // The winner may be a reference to best itself, so a copy is made first.
        best = TCupGuild(winner);
    }
    // All the others are placed by now, which leaves rank 1.
    place(best);
    round.Reports += {{}, best.Name, {}, {}, 0, 0, 0, {}};
    // Equal streaks stay in the order in which they first came up.
    std::ranges::stable_sort(round.Streaks, std::greater(), &TSequenceRanking::SequenceWins);
    for (qsizetype i = 0; i < round.Streaks.size(); ++i) round.Streaks[i].Rank = quint32(i) + 1;
    return round;
}

TCupFinal::TCupFinal(const QList<TCupGuild>& guilds, quint32 seed)
    : Guilds(guilds), Victories(guilds.size(), 0), Seed(seed) {
    // Needs exactly GUILDS guilds. In each round a place covers a block of the bracket twice as
    // large as before: place 3 of round 2 covers the guilds 12 to 15.
    for (quint32 round = 1; round <= ROUNDS; ++round)
        for (quint32 place = 0; place < GUILDS >> round; ++place) {
            QList<quint32> sides;
            // Each half of the block has one guild that has won all its matches so far. The lower
            // index comes first and attacks.
            for (quint32 i = place << round; i < (place + 1) << round; ++i)
                if (Victories[i] == round - 1) sides += i;
            // The seed must be put together just as in Fight, or the match shown later could have
            // another winner.
            const TCupFight fight =
                FightGuilds(Guilds[sides[0]], Guilds[sides[1]], Seed + round * GUILDS + place, false);
            ++Victories[sides[fight.AttackerWon ? 0 : 1]];
        }
}

TGVG3Top32Org TCupFinal::Org(quint32 index, quint32 rounds) const {
    constexpr quint32 losers = GUILDS / 2;
    const TCupGuild& guild = Guilds[index];
    // Victories after the asked round are hidden. A guild with 3 victories shows 2 after two
    // rounds, and after four it shows 3 with state 2, as it has lost by then. Those still in it
    // get 0 in the first half of the bracket and 1 in the second.
    const quint32 round = std::min(Victories[index], rounds);
    return {index, guild.OrgId, guild.Name, guild.Server, round, round < rounds ? 2u : index >= losers ? 1u : 0u};
}

bool TCupFinal::IsMatch(const TGVG3Match& match) const {
    const auto isSide = [&](quint32 index, quint32 org) {
        // It got as far as this round and belongs to the block of this place: in round 2, guild 13
        // is in place 3.
        return index < GUILDS && Guilds[index].OrgId == org && Victories[index] + 1 >= match.Round &&
               index >> match.Round == match.Place;
    };
    // The round is tested first, as the shift above relies on it.
    return match.Round >= 1 && match.Round <= ROUNDS && match.AttackIndex < match.DefendIndex &&
           isSide(match.AttackIndex, match.AttackOrgID) && isSide(match.DefendIndex, match.DefendOrgID);
}

// Checks nothing itself, so the match has to pass IsMatch before. Here the duels are kept, which
// the constructor leaves out.
TCupFight TCupFinal::Fight(const TGVG3Match& match) const {
    return FightGuilds(Guilds[match.AttackIndex], Guilds[match.DefendIndex], Seed + match.Round * GUILDS + match.Place,
                       true);
}

bool TCupFinal::HasWon(quint32 org, quint32 round) const {
    const auto guild = std::ranges::find(Guilds, org, &TCupGuild::OrgId);
    // An unknown guild has won nothing; round 0 is true for each one that takes part.
    return guild != Guilds.end() && Victories[guild - Guilds.begin()] >= round;
}

TTournamentWeek CupWeek() {
    const quint32 now = Now();
    return {Calendar(now, QDateTime::fromSecsSinceEpoch(now).offsetFromUtc()), Config};
}

QList<TCupMoment> CupMoments() {
    const TTournamentWeek week = CupWeek();
    QList<TCupMoment> moments{{u"Sign-up"_s, week.Monday},
                              {u"Entry"_s, week.GVGFstEnterTimes},
                              {u"Battles"_s, week.GVGFstReportStartTimes},
                              {u"Selection: sign-up"_s, week.GVGFirstEndingTimes},
                              {u"Selection: entry"_s, week.GVG2ndEnterTimes},
                              {u"Selection: battles"_s, week.GVG2ndStartTimes},
                              {u"Final: bets"_s, week.GVG2ndReportEndTimes}};
    // Seven moments stand above, so the first battle is number 1. Whoever adds a moment there must
    // change the 6 as well.
    for (const quint32 battle : week.GVG3ndTimes) moments += {u"Final: %1"_s.arg(moments.size() - 6), battle};
    return moments;
}
