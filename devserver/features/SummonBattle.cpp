/*
 * Runs a board of fields that earn points for as long as they are held. Each player has his own
 * map of rivals in Taken, while fields held by real players are found through their Mine and take
 * precedence, so two players may see different rivals but the same player on a field. No timer
 * drives the attacks: Defend catches up on them when somebody opens a page, occupies or finishes.
 * A field ends through Leave, which books the points, whether its holder finishes or is beaten.
 */
#include "Processors/Game/Lobby/Ladders/SummonBattle/SummonBattlePackets.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "devserver/Announce.h"
#include "devserver/Ladders.h"
#include "devserver/TableCells.h"
#include "devserver/Trials.h"
#include "devserver/Veteran.h"
#include "devserver/World.h"
#include "devserver/game/BattleReport.h"
#include "devserver/game/On.h"
#include "devserver/site/FightPages.h"

using namespace CONST_CONFIGVALUE;

namespace {
constexpr quint32 FieldTaken = 62, HasField = 63; // of content/tables/ErrorCode.txt
constexpr qint32 FIELDS_Page = 9, AGENT_Player = 1;
constexpr quint32 SECONDS_Attack = 600; // somebody attacks a player's field that often
constexpr double STRONGER = 0.1;      // each time, in parts of the holder's power: after ten attacks he meets his match
constexpr quint32 ATTACKS_Most = 100; // that count for it

struct TField {
    // Holder counts from 1, so the rival is found at Holder - 1.
    quint32 Holder = 0, Since = 0; // a RivalPlayers() number
    void Fields(FieldVisitor& v) { v("Holder", Holder)("Since", Since); }
};
struct TSummons {
    QMap<qint32, TField> Taken; // by their number on the whole board, from 0
    qint32 Mine = -1;           // the player's own
    // Since is when he took the field, Attacked the time of the last attack by a rival that was
    // reckoned up; both start out equal.
    quint32 Since = 0, Attacked = 0;
    quint32 Points = 0;
    QList<TSummonBattleReport> Reports;
    TSummonBattleFinished Lost; // what his last field had brought when somebody took it; until he hears of it

    explicit TSummons(Player& player) {
        if (IsVeteran(player)) Points = 120;
        const qsizetype pages = TableCells(u"SummonBattle"_s).size();
        // Leaves fields 1, 4, 7 and so on free and spreads rivals over the others. With 20 rivals,
        // field 5 goes to number 35 % 20 + 1 = 16, held for 6 * 700 seconds.
        for (qint32 i = 0; i < pages * FIELDS_Page; ++i)
            if (i % 3 != 1)
                Taken[i] = {quint32(i * 7) % quint32(RivalPlayers(player).size()) + 1, Now() - 700u * (i + 1)};
    }
    void Fields(FieldVisitor& v) {
        v("Taken", Taken)("Mine", Mine)("Since", Since)("Attacked", Attacked)("Points", Points)("Reports", Reports);
        v("Lost", Lost);
    }
    static TSummons& Of(Player& player) { return player.State<TSummons>(u"SummonBattle"_s); }
};

// Another one who plays here and holds it.
Player* HolderOf(const Player& player, qint32 number) {
    for (auto& [account, other] : World::Here().Players())
        if (&other != &player && !other.Heros.isEmpty() && TSummons::Of(other).Mine == number) return &other;
    return nullptr;
}

// A real holder hides the rival that Taken may name for the same field. A free field comes back
// empty, and its Holder of 0 is what the occupation tests.
TSummonBattleData FieldOf(Player& player, qint32 number) {
    const TSummons& state = TSummons::Of(player);
    Player* const holder = number == state.Mine ? &player : HolderOf(player, number);
    const auto field = state.Taken.constFind(number);
    if (!holder && field == state.Taken.constEnd()) return {};
    const TRivalPlayer rival =
        holder ? Acquaintance(player, holder->Character.Identifier1) : RivalPlayers(player)[field->Holder - 1];
    // Rivals appear as 1000 plus their number, so rival 3 is 1003; a player appears under his own
    // identifier.
    return {.Holder = holder ? rival.Identifier : 1000 + rival.Identifier,
            .IsMine = holder == &player,
            .AgentId = qint32(rival.Agent),
            .PlayerNick = rival.Name,
            .ServerName = rival.Server,
            .HeroId = rival.Hero,
            .PlayerLevel = rival.Level,
            .FightPower = rival.Power,
            .Since = holder ? TSummons::Of(*holder).Since : field->Since};
}

QList<TSummonBattleData> Page(Player& player, qint32 page) { // from 0
    QList<TSummonBattleData> fields;
    for (qint32 i = 0; i < FIELDS_Page; ++i) fields += FieldOf(player, page * FIELDS_Page + i);
    return fields;
}

TSummonBattlePage Board(Player& player, qint32 number) {
    const TSummons& state = TSummons::Of(player);
    // Pages count from 1 for the client and 0 means no field: Mine 10 lies on page 2.
    const qint32 own = state.Mine < 0 ? 0 : state.Mine / FIELDS_Page + 1;
    return {Page(player, number - 1), state.Reports, qint32(state.Points), own};
}
// Whoever looks at another page asks for it then.
void TellOthers(const Player& player) {
    // The board is built anew for each receiver, since Taken, the reports and the points are his
    // own.
    for (auto& [account, other] : World::Here().Players())
        if (&other != &player && other.Connection && !other.Heros.isEmpty())
            other.Send(SummonBattleField.Answers, 0, Board(other, 1));
}

// What the field has brought until then. It is the player's no more.
TSummonBattleFinished Leave(Player& player, quint32 until) {
    TSummons& state = TSummons::Of(player);
    const qint32 page = state.Mine / FIELDS_Page;
    const TSummonBattleGain gain{Config(SummonBattle_BaseUnit), Config(SummonBattle_AddRate),
                                 Config(SummonBattle_AgentGroups)};
    const quint32 seconds = until - std::min(until, state.Since);
    // Counted while Mine is still set, so the player's own field is on the page that Allies gets.
    const double minute = gain.PerMinute(page + 1, gain.Allies(Page(player, page), AGENT_Player));
    // Fractions are dropped: 1.5 a minute over 90 seconds is 2.25 and brings 2.
    const quint32 points = quint32(minute * seconds / 60);
    state.Points += points;
    state.Mine = -1;
    return {qint32(seconds), points};
}

void Attacked(Player& holder, const TSummonBattleReport& report) {
    TSummons& state = TSummons::Of(holder);
    state.Reports.prepend(report);
    KeepFirst(state.Reports);
    // IsWin is the attacker's victory. The earnings stop at the time of the attack, not at the
    // time it is reckoned up.
    if (report.IsWin) state.Lost = Leave(holder, report.When);
}

// All the attacks for which it has been time since the last one, whether he was here or not.
void Defend(Player& player) {
    TSummons& state = TSummons::Of(player);
    // One round for each 600 seconds that have passed: after an hour away up to six fights follow,
    // each dated to when it was due. A defeat ends the loop, because Leave clears Mine.
    while (state.Mine >= 0 && state.Attacked + SECONDS_Attack <= Now()) {
        state.Attacked += SECONDS_Attack;
        const auto rivals = RivalPlayers(player);
        // Attacks before this one: the first comes 600 seconds after Since and gives 1 - 1 = 0.
        // With 5 before it, the rival has at least half the holder's power.
        const quint32 before = std::min((state.Attacked - state.Since) / SECONDS_Attack - 1, ATTACKS_Most);
        TRivalPlayer rival = rivals[state.Attacked / SECONDS_Attack * 7 % rivals.size()];
        const TTeam team = TeamOf(player);
        rival.Power = std::max(rival.Power, quint32(STRONGER * before * PowerOf(team)));
        const auto fight = FightBattle(TeamOf(rival, team.Fighters.size()), team, state.Attacked);
        const bool lost = BattleWon(*fight);
        // Has to come before Attacked(), which sets Mine to -1 on a defeat.
        if (lost) state.Taken[state.Mine] = {rival.Identifier, state.Attacked};
        Attacked(player, {lost, state.Attacked, rival.Name, FightPages::Keep(fight)});
    }
}
void DefendAll() {
    for (auto& [account, player] : World::Here().Players())
        if (!player.Heros.isEmpty()) Defend(player);
}
} // namespace

// Of each three fields one is free. Who holds one is attacked every ten minutes, by ever stronger ones.
void AnswersSummonBattle(GameAnswers& answers) {
    World::TakeLeave(u"SummonBattle"_s, [](Player& player) {
        TSummons::Of(player).Mine = -1;
        TellOthers(player);
    });
    On(answers, SummonBattleField, [](Player& player, qint32 number) {
        if (number < 1 || number > TableCells(u"SummonBattle"_s).size()) throw Refusal{Refusal::Failed};
        // Reckoned up first, so the board is current and a field he has lost meanwhile is already
        // in Lost.
        DefendAll();
        TSummons& state = TSummons::Of(player);
        // Taken out as it is read, so he is told once.
        if (const auto lost = std::exchange(state.Lost, {}); lost.Duration > 0)
            player.Send(SummonBattleFinish.Answers, lost);
        return Board(player, number);
    });
    On(answers, SummonBattleOccupy, [](Player& player, const TSummonBattleOccupy& wish) {
        TSummons& state = TSummons::Of(player);
        // Page 2, field 3 becomes 9 + 3 - 1 = 11; the range is tested before the number is used.
        const qint32 number = (wish.Page - 1) * FIELDS_Page + wish.Field - 1;
        if (wish.Field < 1 || wish.Field > FIELDS_Page || wish.Page < 1 ||
            wish.Page > TableCells(u"SummonBattle"_s).size())
            throw Refusal{Refusal::Failed};
        DefendAll();
        if (state.Mine >= 0) throw Refusal{HasField};
        const TSummonBattleData held = FieldOf(player, number);
        // The client names the holder it saw, 0 for a free field. If that has changed, he doesn't
        // fight somebody he didn't choose.
        if (qint32(held.Holder) != wish.Holder) throw Refusal{FieldTaken};
        TSummonBattleOccupied occupied{quint32(wish.Page), quint32(wish.Field), TSummonBattleOccupied::OUTCOME_Free};
        if (held.Holder != 0) {
            occupied.Outcome = 0;
            Player* const holder = HolderOf(player, number);
            const TFought fought = FightRival(player, holder ? Acquaintance(player, held.Holder)
                                                             : RivalPlayers(player)[state.Taken[number].Holder - 1]);
            // A beaten player leaves the field here, before the winner's Mine is set, so the two
            // never hold it together.
            if (holder) Attacked(*holder, {fought.Won, Now(), player.Character.NickName, fought.ReportID});
            if (holder && holder->Connection)
                Announce(*holder->Connection, (fought.Won ? u"%1 tomou o seu campo na Ocupação."_s
                                                          : u"%1 atacou o seu campo na Ocupação e perdeu."_s)
                                                  .arg(player.Character.NickName));
            if (!fought.Won) return occupied;
        }
        // Drops the beaten rival from this player's own map; otherwise he would show up again once
        // the field is left.
        state.Taken.remove(number);
        state.Mine = number;
        state.Since = state.Attacked = Now();
        TellOthers(player);
        return occupied;
    });
    On(answers, SummonBattleFinish, [](Player& player) {
        // An attack that was due may have taken the field already. Then Mine is -1 and the answer
        // comes from Lost, whose points Leave has booked before.
        Defend(player);
        TSummons& state = TSummons::Of(player);
        if (state.Mine >= 0) {
            const TSummonBattleFinished finished = Leave(player, Now());
            TellOthers(player);
            return finished;
        }
        if (state.Lost.Duration == 0) throw Refusal{Refusal::Failed};
        return std::exchange(state.Lost, {}); // somebody was faster
    });
    On(answers, SummonBattleBuy, [](Player& player, const TPointMallBuy& purchase) {
        TSummons& state = TSummons::Of(player);
        const quint32 price = PriceOf(u"SummonBattleMall"_s, purchase);
        // Points are unsigned, so this test also keeps the subtraction from wrapping around.
        if (state.Points < price) throw Refusal{Refusal::NoPoints};
        state.Points -= price;
        GiveGoods(player, u"SummonBattleMall"_s, purchase);
    });
}
