/*
 * Leads the player through groups of stages, one group a day, and turns the groups completed into
 * spins of a wheel whose winnings strengthen the heroes for good. Combat fights the next stage and
 * AutoFight repeats the known ones; both go through Enter, which binds the day to a group, and
 * then Pass, which records the progress and grants the turns. Turn and Upgrade change lasting
 * bonuses and call WorkOut, so that the Strengthen hook registered at the end is applied again.
 */
#include "Platform/Random.h"
#include "Processors/Game/Lobby/Trials/RebirthRealm/RebirthRealmPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "devserver/Privilege.h"
#include "devserver/TableCells.h"
#include "devserver/Trials.h"
#include "devserver/Veteran.h"
#include "devserver/game/On.h"

using namespace CONST_CONFIGVALUE;

namespace {
constexpr quint32 TURNS_First = 3, GROUPS = 9, ARMIES_Rebirth = 13210000; // and the stage
constexpr quint32 NoPrivilege = 105;                                      // of content/tables/ErrorCode.txt
const QList<TRebirthAttribute> Sectors{{16, 30}, {17, 20}, {20, 30}, {21, 20}, {101, 200}, {1, 5}, {3, 5}, {4, 5}};

// An empty row means that there is no such stage. The callers use this to find the end of a group,
// so its ids have to be consecutive with a gap after the last.
TCells Stage(quint32 id) { return TableCells(u"Rebirth_battle"_s)[id]; }
quint32 FirstOf(quint32 group) {
    quint32 first = 0;
    // Looks for the lowest id, whatever order the rows come in; 0 stands for none found yet.
    for (const auto& [id, row] : TableCells(u"Rebirth_battle"_s).asKeyValueRange())
        if (row[u"Location"_s].toUInt() == group && (first == 0 || id < first)) first = id;
    if (first == 0) throw Refusal{Refusal::Failed};
    return first;
}

// A veteran has passed the first group.
struct TRebirths {
    TRebirthState Day; // with what lasts
    TRebirthHistory History;
    explicit TRebirths(const Player& player) {
        if (!IsVeteran(player)) return;
        // Stages is indexed by group - 1, so this is the first group. The loop moves up to the
        // last stage before the gap.
        quint32& best = History.Stages[0];
        for (best = FirstOf(1); !Stage(best + 1).isEmpty();) ++best;
    }
    void NewDay() { Day.Challenges = Day.Group = Day.Passed = 0; } // the turns that he has won wait for him
    void Fields(FieldVisitor& v) { v("Day", Day)("History", History); }

    void Enter(quint32 group) {
        // Group 0 means that none is chosen today. Coming back to the same group is allowed and
        // isn't counted as another challenge.
        if (Day.Group != 0 && Day.Group != group) throw Refusal{Refusal::NoMoreToday};
        if (Day.Group == 0) ++Day.Challenges;
        Day.Group = group;
    }
    void Pass(quint32 stage) {
        Day.Passed = stage;
        quint32& best = History.Stages[Day.Group - 1];
        // A later run that gets less far must not lower the record, which sets how far AutoFight
        // goes.
        best = std::max(best, stage);
        // Only the last stage of a group brings turns: 3 for groups 1 to 3, 4 for groups 4 to 6
        // and 5 for groups 7 to 9.
        if (Stage(stage + 1).isEmpty()) Day.Turns += TURNS_First + (Day.Group - 1) / 3;
    }
    static TRebirths& Of(Player& player) { return player.State<TRebirths>(u"RebirthRealm"_s); }
};

TRebirthFought Combat(Player& player, quint32 group) {
    TRebirths& rebirths = TRebirths::Of(player);
    // After a victory today the group asked for plays no part here; Enter refuses a different one
    // before the fight.
    const quint32 next = rebirths.Day.Passed ? rebirths.Day.Passed + 1 : FirstOf(group);
    const auto stage = Stage(next);
    if (stage.isEmpty()) throw Refusal{Refusal::NoMoreToday};
    // Comes before the fight, so a defeat binds the day to this group too.
    rebirths.Enter(group);
    const TTeam army = ArmyOfPower(ARMIES_Rebirth + next, stage[u"RecommendPower"_s].toDouble());
    if (Fight(player, army, RewardsOf(stage[u"Award"_s], {}))) rebirths.Pass(next);
    return {rebirths.Day.Passed, next, rebirths.Day.Turns};
}

// As far as the player has come before, for the articles alone.
TRebirthAutoFought AutoFight(Player& player, quint32 group) {
    TRebirths& rebirths = TRebirths::Of(player);
    // The range is tested first because it guards the index. A record of 0 means that no stage of
    // the group was ever passed.
    if (group < 1 || group > GROUPS || rebirths.History.Stages[group - 1] == 0) throw Refusal{Refusal::Failed};
    // Enter raises Challenges below, so this works once a day and only before any fight.
    if (rebirths.Day.Challenges > 0) throw Refusal{Refusal::NoMoreToday};
    const auto privilege = TableCells(u"NightPowerPrivilege"_s)[Config(RebirthRealm_AutoPrivilege).ToUInt()];
    if (PrivilegeLevel(player) < privilege[u"Needlevel"_s].toUInt()) throw Refusal{NoPrivilege};
    rebirths.Enter(group);
    // The same article that Upgrade spends.
    const quint32 counted = Config(BLOODSOUL_REBIRTH_LVUP).ToUInt();
    quint32 articles = 0; // the report names only these
    const quint32 last = rebirths.History.Stages[group - 1];
    for (quint32 stage = FirstOf(group); stage <= last && !Stage(stage).isEmpty(); ++stage) {
        for (const TRewardPacket& reward : RewardsOf(Stage(stage)[u"Award"_s], {}))
            if (reward.Type == 1) {
                if (reward.ID == counted) articles += reward.Count;
                player.Reward({reward});
            }
        // Called for every stage, so a run through the whole group earns its turns, and Combat can
        // go on behind the last stage.
        rebirths.Pass(stage);
    }
    return {rebirths.Day.Turns, articles, rebirths.Day.Passed};
}

TRebirthTurned Turn(Player& player) {
    TRebirthState& day = TRebirths::Of(player).Day;
    if (day.Turns == 0) throw Refusal{Refusal::NoMoreToday};
    --day.Turns;
    const TRebirthAttribute won = Sectors[Random::Source().bounded(Sectors.size())];
    // Winnings of one type are added up: {16, 30} won twice is kept as {16, 60}. Won thus has no
    // more entries than there are sectors.
    const auto known = std::ranges::find(day.Won, won.type, &TRebirthAttribute::type);
    if (known == day.Won.end()) day.Won += won;
    else known->num += won.num;
    player.WorkOut();
    return {won, day.Turns};
}

quint32 Upgrade(Player& player) {
    quint32& level = TRebirths::Of(player).Day.SixSamsara;
    const auto next = TableCells(u"Rebirth"_s)[level + 1];
    if (next.isEmpty()) throw Refusal{Refusal::Failed};
    player.Spend(Config(CONST_CONFIGVALUE::BLOODSOUL_REBIRTH_LVUP).ToUInt(), next[u"Num"_s].toUInt());
    ++level;
    player.WorkOut();
    return level;
}
} // namespace

void AnswersRebirthRealm(GameAnswers& answers) {
    Player::Strengthen(u"RebirthRealm"_s, [](Player& player, const THeroRecordPacket&, Player::TValues& values) {
        const TRebirthState& day = TRebirths::Of(player).Day;
        Player::AddBonuses(values, TableCells(u"Rebirth"_s)[day.SixSamsara][u"Property"_s]);
        // Written in the form of the table's property cells, such as [[16,60]], so that AddBonuses
        // can read it.
        for (const TRebirthAttribute& won : day.Won)
            Player::AddBonuses(values, u"[[%1,%2]]"_s.arg(won.type).arg(won.num));
    });
    On(answers, Rebirth::State, [](Player& player) {
        // A copy, so that the sectors go into the reply and not into the player's state.
        TRebirthState state = TRebirths::Of(player).Day;
        state.Sectors = Sectors;
        return state;
    });
    On(answers, Rebirth::History, [](Player& player) { return TRebirths::Of(player).History; });
    On(answers, Rebirth::Combat, Combat);
    On(answers, Rebirth::AutoFight, AutoFight);
    On(answers, Rebirth::Turn, Turn);
    On(answers, Rebirth::Upgrade, Upgrade);
}
