/*
 * Runs a tower climb kept in one daily record per player. A request names a tower by its place
 * among those open at the player's level, and NextFloor finds the floor after the last one won.
 * Climb fights one floor and takes a point of HP on a loss; Explore fights floor after floor until
 * one is lost or none is left. Both store a win in Won, from which NextFloor works, so Explore
 * must store it before asking for another floor.
 */
#include "devserver/Tower.h"
#include "Processors/Game/Lobby/Trials/Tower/TowerPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "devserver/Trials.h"
#include "devserver/game/On.h"

#include <cmath>

namespace {
constexpr quint32 HP_Day = 3, PURCHASES_Day = 5, EXPLORES_Day = 2;
constexpr quint32 FloorClosed = 561, NoHP = 73, TooStrong = 74; // of content/tables/ErrorCode.txt

struct TClimb {                 // begins anew each day
    QMap<quint32, quint32> Won; // the last floor, by tower
    quint32 HP = HP_Day, Bought = 0, Explores = EXPLORES_Day;
    void NewDay() { *this = {}; }
    void Fields(FieldVisitor& v) { v("Won", Won)("HP", HP)("Bought", Bought)("Explores", Explores); }
    static TClimb& Of(Player& player) { return player.State<TClimb>(u"Tower"_s); }
};

// A tower opens with the level of its ground floor.
TTowerData Towers(Player& player) {
    const TClimb& state = TClimb::Of(player);
    TTowerData towers{.PlayerHP = state.HP, .BuyHPTimes = state.Bought, .FreeExploreTimes = state.Explores};
    for (const TCells& floor : TableRows(u"EnchantBattle"_s))
        if (const quint32 tower = floor[u"Tower"_s].toUInt();
            floor[u"Stageid"_s].toInt() == 1 && player.Level() >= floor[u"Level"_s].toUInt())
            towers.OpenTowers += TTower{tower, state.Won.value(tower)};
    return towers;
}
// The list is rebuilt here, so an index can't reach a tower whose level the player lacks. Zero is
// refused before the subtraction could wrap.
quint32 TowerAt(Player& player, quint32 index) { // from 1
    const auto towers = Towers(player).OpenTowers;
    if (index < 1 || index > quint32(towers.size())) throw Refusal{FloorClosed};
    return towers[index - 1].Number;
}

// None when the top is reached.
TCells NextFloor(Player& player, quint32 tower) {
    // Won keeps a row id, not a stage, and value() gives 0 for a tower not yet begun. So 0 leads
    // to stage 1, and the id of a row with stage 4 leads to stage 5.
    const quint32 won = TClimb::Of(player).Won.value(tower);
    const quint32 next = won == 0 ? 1 : TableCells(u"EnchantBattle"_s)[won][u"Stageid"_s].toUInt() + 1;
    for (const TCells& floor : TableRows(u"EnchantBattle"_s))
        if (floor[u"Tower"_s].toUInt() == tower && floor[u"Stageid"_s].toUInt() == next) return floor;
    return {};
}
TTeam GuardsOf(const TCells& floor) { return ArmyOfPower(floor[u"Armyid"_s].toUInt(), PowerAtFloor(floor)); }
QList<TRewardPacket> AwardsOf(const TCells& floor) {
    return RewardsOf(floor[u"Award"_s], {}) + RewardsOf(floor[u"Awardex"_s], {});
}

TTowerFought Climb(Player& player, quint32 index) {
    TClimb& state = TClimb::Of(player);
    const quint32 tower = TowerAt(player, index);
    const TCells floor = NextFloor(player, tower);
    if (floor.isEmpty()) throw Refusal{FloorClosed};
    if (state.HP == 0) throw Refusal{NoHP};
    const bool won = FightTrial(player, TeamOf(player), GuardsOf(floor), AwardsOf(floor)).Won;
    // A loss leaves Won alone, so the same floor comes again. HP can't wrap below zero, as zero
    // was refused above.
    if (won) state.Won[tower] = floor[u"Id"_s].toUInt();
    else --state.HP;
    return {won, index, state.Won.value(tower), state.HP, state.Explores};
}

// The heroes climb as far as they can, and nobody watches.
TTowerExplored Explore(Player& player, quint32 index) {
    TClimb& state = TClimb::Of(player);
    const quint32 tower = TowerAt(player, index);
    if (state.Explores == 0) throw Refusal{Refusal::NoMoreToday};
    bool climbed = false;
    for (TCells floor = NextFloor(player, tower); !floor.isEmpty(); floor = NextFloor(player, tower)) {
        if (!BattleWon(*FightBattle(TeamOf(player), GuardsOf(floor), floor[u"Id"_s].toUInt()))) break;
        player.Reward(AwardsOf(floor));
        state.Won[tower] = floor[u"Id"_s].toUInt();
        climbed = true;
    }
    // Refused before the count goes down: an exploration without a win costs nothing, and one with
    // several wins costs one.
    if (!climbed) throw Refusal{TooStrong};
    --state.Explores;
    return {index, state.Won.value(tower), state.Explores};
}
} // namespace

double PowerAtFloor(const TCells& floor) {
    // Stage 5 gives 0.85 + 0.30 = 1.15; with a usual power of 1234 that is 1419.1, rounded to the
    // nearest ten as 1420.
    const double more = 0.85 + 0.06 * floor[u"Stageid"_s].toDouble(); // than is usual at its level
    return 10 * std::round(more * UsualPower(floor[u"Level"_s].toUInt()) / 10);
}

void AnswersTower(GameAnswers& answers) {
    On(answers, TowerLoad, Towers);
    On(answers, TowerChallenge, Climb);
    On(answers, TowerExplore, Explore);
    On(answers, TowerBuyHP, [](Player& player) {
        TClimb& state = TClimb::Of(player);
        if (state.Bought >= PURCHASES_Day) throw Refusal{Refusal::NoMoreToday};
        // Bought is still the count before this purchase, so the first one takes the price at
        // index 0.
        player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, ConfigAt(CONST_CONFIGVALUE::Tower_Life_Buy_Gold, state.Bought));
        return TTowerHP{++state.HP, ++state.Bought};
    });
}
