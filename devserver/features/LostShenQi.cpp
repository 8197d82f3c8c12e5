/*
 * Runs a maze of ten by ten cells for a player and forges artifacts from the pieces it yields.
 * Move spends one step per cell and may open an event, which blocks further moves until Deal skips
 * it or takes it successfully. A quiz goes on in Answer after its event is closed. At the exit
 * Leave turns the points of the run into pieces, and Forge spends those. Progress lives in TMaze,
 * the player's state; the handlers at the end check it before they change it, and a request that
 * breaks a rule ends in a thrown Refusal.
 */
#include "Platform/Random.h"
#include "Processors/Game/Lobby/Items/LostShenQi/MazeExchanges.h"
#include "Resources/Constants/CONST_CHARACTER.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "devserver/TableCells.h"
#include "devserver/Trials.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_CONFIGVALUE;

namespace {
constexpr quint32 SIZE = 10, ACTIONS_Start = 26, CORE = 14111311;
constexpr double PART_Boss = 1.02; // of the player's power: he wins six fights of ten, as the window says
enum TEventType {
    EVENT_Boss = 1,
    EVENT_Found,
    EVENT_FogClears,
    EVENT_Found2,
    EVENT_Actions,
    EVENT_Points,
    EVENT_Quiz,
    EVENT_Dice,
    EVENT_Hands
};

// An id that the table lacks gives an empty row, and Deal relies on this to refuse when no event
// is open.
TCells EventRow(quint32 id) { return TableCells(u"Mazeconfig"_s).value(id); }
quint32 Luck(quint32 sides) { return Random::Source().bounded(sides); }
// Row ids have to run from 1 without gaps, since the result lies between 1 and the row count: nine
// rows give 1 to 9.
quint32 AnyOf(const QString& table) { return 1 + Luck(quint32(TableCells(table).size())); }

// The base holds the counters that the client is shown; events and walked cells are kept beside
// them and go out through requests of their own. CurShiJianId is the event open at the player's
// cell, or 0.
struct TMaze : TLostShenQiState {
    QList<TMazePlace> Events;
    QList<TMazeCell> Walked;

    TMazeCell Position() const { return {CurPosition_X, CurPosition_Y}; }
    // The exit is configured as two numbers, X first and then Y.
    bool IsAtExit() const {
        const Value exit = Config(LostShenQi_Exit);
        return Position() == TMazeCell{exit[0].ToUInt(), exit[1].ToUInt()};
    }
    // Leaves the day's counters alone, so what was bought, used or begun today still counts in the
    // new run.
    void Begin() {
        XingDongDianShu = ACTIONS_Start;
        CurShiJianId = CurQuestionID = MiGongJiFen = ShiFouYiQingChuMiWu = CurPosition_X = CurPosition_Y = 0;
        CurGameState = 1;
        Walked = {{0, 0}};
        Events.clear();
        // Cell i lies at X = i % 10 and Y = i / 10, so 37 is X 7, Y 3. Leaving out 0 and 99 keeps
        // the start and the opposite corner free; about one in three of the others gets an event.
        for (quint32 i = 1; i + 1 < SIZE * SIZE; ++i)
            if (Luck(3) == 0) Events += {{i % SIZE, i / SIZE}, AnyOf(u"Mazeconfig"_s)};
    }
    // Taking the place off the list keeps a solved event from opening again when the player walks
    // back over its cell.
    void Solve() {
        Events.removeIf([this](const TMazePlace& place) { return place.Cell == Position(); });
        CurShiJianId = 0;
    }
    // The counters must be zero before GoOn, because HasRun compares them and would still see
    // yesterday's runs.
    void NewDay() {
        BuyTiaoGuoShiJianCiShu = ShiYongTiaoGuoShiJianCiShu = GouMaiBianGengShiJianCiShu = ShiYongBianGengShiJianCiShu =
            0;
        GouMaiXIngDongDianCiShu = BeginMiGongCishu = YiJingChongZhiCishu = 0;
        GoOn();
    }
    // A reset allows one run more than the configured number: with one configured and one reset, a
    // second may begin but not a third.
    bool HasRun() const { return BeginMiGongCishu < YiJingChongZhiCishu + Config(LostShenQi_Runs).ToUInt(); }
    void GoOn() { // who is stranded in it gets the steps of today's run, if he still has that
        if (CurGameState == 0 || XingDongDianShu != 0 || CurShiJianId != 0 || !HasRun()) return;
        // Position, points and events stay as they were; the refill is paid for with a run.
        XingDongDianShu = ACTIONS_Start;
        ++BeginMiGongCishu;
    }
    void Fields(FieldVisitor& v) {
        TLostShenQiState::Fields(v);
        v("Events", Events)("Walked", Walked);
    }
    static TMaze& Of(Player& player) { return player.State<TMaze>(u"LostShenQi"_s); }
};

void Award(Player& player, const QList<TRewardPacket>& awards) {
    player.Reward(awards);
    player.Send(CONST_NETWORK::PACKETID_S2C_MAZE_Get_Award, TMazeAwards{awards});
}

// Returns the event waiting in the new cell, or 0. Nothing changes until both checks are passed,
// so a refused move costs no step.
quint32 Move(Player& player, const TMazeCell& cell) {
    TMaze& maze = TMaze::Of(player);
    // The unsigned difference wraps, but read as signed it is right again: from X 4 to X 3 gives
    // -1, one step. Both distances together must make 1, which rules out diagonals and standing
    // still.
    const quint32 steps =
        quint32(std::abs(qint32(cell.X - maze.CurPosition_X)) + std::abs(qint32(cell.Y - maze.CurPosition_Y)));
    if (maze.CurGameState == 0 || maze.CurShiJianId != 0 || cell.X >= SIZE || cell.Y >= SIZE || steps != 1)
        throw Refusal{Refusal::Failed};
    if (maze.XingDongDianShu == 0) throw Refusal{Refusal::NoMoreToday};
    --maze.XingDongDianShu;
    maze.CurPosition_X = cell.X;
    maze.CurPosition_Y = cell.Y;
    if (!maze.Walked.contains(cell)) maze.Walked += cell;
    const auto place = std::ranges::find(maze.Events, cell, &TMazePlace::Cell);
    return maze.CurShiJianId = place == maze.Events.end() ? 0 : place->Event;
}

// What a game or a find brings in points, and what it shows.
TMazeDealt Take(Player& player, quint32 id, quint32 choice) {
    TMaze& maze = TMaze::Of(player);
    const auto event = EventRow(id);
    const quint32 type = event[u"EventType"_s].toUInt();
    TMazeDealt dealt;
    // The cases meet again below the switch, where steps and points are added and the event is
    // closed. Only a lost boss fight returns earlier and so leaves its event open.
    switch (type) {
    case EVENT_Boss:
        dealt.Kind = TMazeDealt::KIND_GoesAhead;
        if (!Fight(player, ArmyOfPower(event[u"FightNpc"_s].toUInt(), PART_Boss * player.FightingPower())))
            return dealt; // he is still there
        dealt.Reward = 20;
        break;
    case EVENT_Found:
    case EVENT_Found2: {
        const auto item = TableCells(u"MazeItem"_s)[AnyOf(u"MazeItem"_s)];
        Award(player, {{1, item[u"ItemId"_s].toUInt(), item[u"ItemNumber"_s].toUInt()}});
        dealt.Reward = 4;
        break;
    }
    case EVENT_FogClears:
        maze.ShiFouYiQingChuMiWu = 1;
        break;
    case EVENT_Quiz:
        // The event closes below while the question is still open; CurQuestionID carries it over
        // to Answer, which adds the points.
        dealt.Kind = TMazeDealt::KIND_GoesAhead;
        dealt.Next = maze.CurQuestionID = AnyOf(u"NinjiaQuestions"_s);
        break;
    case EVENT_Dice: {
        dealt.Outcome = 1 + Luck(6);
        // CHOICE_Game + 1 bets on 4 to 6, another choice on 1 to 3. A throw of 5 brings 10 points
        // to the high bet and 2 to the low one.
        const bool high = choice == CHOICE_Game + 1;
        dealt.Reward = high == (dealt.Outcome > 3) ? 10 : 2;
        break;
    }
    case EVENT_Hands: {
        dealt.Outcome = Luck(3);
        // The added 3 keeps the difference from falling below zero. Hand 0 against 2 gives (0 + 3
        // - 2) % 3 = 1 and wins 10, equal hands give 0 and bring 5, hand 0 against 1 gives 2 and
        // brings 2.
        const quint32 lead = (choice - CHOICE_Game + 3 - dealt.Outcome) % 3; // each hand beats the one before it
        dealt.Reward = lead == 1 ? 10 : lead == 0 ? 5 : 2;
        break;
    }
    default:
        dealt.Reward = 3;
    }
    // A negative cell would turn into a huge unsigned number, so it is held at zero.
    maze.XingDongDianShu += quint32(std::max(0, event[u"AddAction"_s].toInt()));
    maze.MiGongJiFen += dealt.Reward;
    maze.Solve();
    return dealt;
}

// Choices from CHOICE_Take upwards accept the event. Below that, CHOICE_Skip removes it and
// another value swaps it for a different one, if the event's row allows this with a 1.
TMazeDealt Deal(Player& player, quint32 choice) {
    TMaze& maze = TMaze::Of(player);
    const auto event = EventRow(maze.CurShiJianId);
    if (maze.CurGameState == 0 || event.isEmpty()) throw Refusal{Refusal::Failed};
    if (choice >= CHOICE_Take) return Take(player, maze.CurShiJianId, choice);
    const bool skips = choice == CHOICE_Skip;
    if (event[skips ? u"IsSkip"_s : u"IsChange"_s] != u"1"_s) throw Refusal{Refusal::Failed};
    // A reference, so that the increment below reaches the maze itself. The limit is free uses
    // plus bought ones: with 1 free and 2 bought, the fourth is refused.
    quint32& used = skips ? maze.ShiYongTiaoGuoShiJianCiShu : maze.ShiYongBianGengShiJianCiShu;
    const quint32 bought = skips ? maze.BuyTiaoGuoShiJianCiShu : maze.GouMaiBianGengShiJianCiShu;
    if (used >= bought + Config(skips ? LostShenQi_FreeSkips : LostShenQi_FreeChanges).ToUInt())
        throw Refusal{Refusal::NoMoreToday};
    ++used;
    if (skips) {
        maze.Solve();
        return {};
    }
    for (TMazePlace& place : maze.Events)
        if (place.Cell == maze.Position()) {
            const quint32 before = place.Event, count = quint32(TableCells(u"Mazeconfig"_s).size());
            // Luck stops at count - 2, one short of a full round, so with two rows or more the old
            // event can't come back. With nine rows, 9 and a luck of 0 give 1, while 4 and a luck
            // of 7 give 1 + 11 % 9 = 3.
            place.Event = 1 + (before + Luck(count - 1)) % count;
            maze.CurShiJianId = place.Event;
        }
    return {.Next = maze.CurShiJianId, .Kind = TMazeDealt::KIND_Changed};
}

TMazeAnswered Answer(Player& player, quint32 answer) {
    TMaze& maze = TMaze::Of(player);
    // The question is cleared before it is judged, so a second answer to it looks up 0, finds no
    // row and is refused.
    const auto question = TableCells(u"NinjiaQuestions"_s).value(std::exchange(maze.CurQuestionID, 0));
    if (question.isEmpty()) throw Refusal{Refusal::Failed};
    const bool right = question[u"RightAnswer"_s].toUInt() == answer;
    const quint32 points = right ? 12 : 2;
    maze.MiGongJiFen += points;
    return {right, points};
}

// The points turn into pieces of artifacts.
void Leave(Player& player) {
    TMaze& maze = TMaze::Of(player);
    if (maze.CurGameState == 0 || !maze.IsAtExit()) throw Refusal{Refusal::Failed};
    // Closing the run before the award makes a repeated request fail at the check above.
    maze.CurGameState = maze.CurShiJianId = 0;
    quint32 pieces = 0;
    // The richest step reached counts, not their sum, whatever the row order. If 50 points give 2
    // pieces and 100 give 5, then 70 points give 2.
    for (const auto& step : TableCells(u"Mazeaward"_s))
        if (step[u"EventPoint"_s].toUInt() <= maze.MiGongJiFen)
            pieces = std::max(pieces, step[u"AwardLostpiece"_s].toUInt());
    if (pieces) Award(player, {{1, Config(LostShenQi_Jade).ToUInt(), pieces}});
}

void Buy(Player& player, quint32 kind) {
    TMaze& maze = TMaze::Of(player);
    // kind indexes this list and is also added to LostShenQi_SkipPrices, so the three price
    // entries must follow each other in the same order.
    quint32* const bought[] = {&maze.BuyTiaoGuoShiJianCiShu, &maze.GouMaiBianGengShiJianCiShu,
                               &maze.GouMaiXIngDongDianCiShu};
    if (kind >= std::size(bought)) throw Refusal{Refusal::Failed};
    player.Pay(BASEINFOINDEX_Gold, ConfigAt(LostShenQi_SkipPrices + kind, *bought[kind])); // one after the other
    ++*bought[kind];
    // Bought steps can be used at once; the other two kinds only raise the limit that Deal checks.
    if (kind == Maze::BUY_Actions) maze.XingDongDianShu += Config(LostShenQi_ActionsBought).ToUInt();
}

// A talisman becomes an artifact, or an artifact rises by a level.
void Forge(Player& player, const TMazeForge& forge, bool raise) {
    const quint32 piece = Config(LostShenQi_Jade).ToUInt();
    // Filled by look while the item is being changed, and read again afterwards to charge the
    // price.
    quint32 pieces = 0, cores = 0, strength = 0;
    bool possible = false;
    const auto look = [&](const TEquipmentPacket& item) {
        for (const auto& row : TableCells(raise ? u"LostsacredUpgrade"_s : u"LostsacredGenerate"_s)) {
            // Raising needs the row of the next level, so an artifact at level 3 looks for Level
            // 4. Making one needs a row of the wanted artifact whose required level the talisman
            // has reached.
            const bool fits = raise ? row[u"Itemid"_s].toUInt() == item.IDTemplate &&
                                          row[u"Level"_s].toUInt() == item.UpgradingLevel + 1
                                    : row[u"ArtifactId"_s].toUInt() == forge.Value &&
                                          item.UpgradingLevel >= row[u"NeedTreasurelevel"_s].toUInt();
            if (!fits) continue;
            pieces = row[u"CostlostItemCount"_s].toUInt();
            cores = row[u"CostItemCount"_s].toUInt();
            strength = row[u"AddValue"_s].toUInt();
            possible = true;
        }
        possible = possible && player.Items.Count(piece) >= pieces && player.Items.Count(CORE) >= cores;
    };
    player.Items.Change(*player.Connection, forge.Item, [&](TEquipmentPacket& item) {
        look(item);
        if (!possible) return;
        if (raise) ++item.UpgradingLevel;
        else {
            item.IDTemplate = forge.Value;
            item.UpgradingLevel = 0;
        }
        item.UpgradingBasisProperty = strength;
    });
    // Also refuses when the function above was never called, since possible then keeps its first
    // value.
    if (!possible) throw Refusal{Refusal::Failed};
    player.Spend(piece, pieces);
    if (cores) player.Spend(CORE, cores);
}
} // namespace

void AnswersLostShenQi(GameAnswers& answers) {
    On(answers, Maze::Info, [](Player& player) {
        TMaze& maze = TMaze::Of(player);
        if (!maze.IsAtExit()) maze.GoOn(); // there he is about to leave
        // Copies the base part alone, so the places of the events are not sent along.
        return TLostShenQiState(maze);
    });
    On(answers, Maze::Events, [](Player& player) { return TMaze::Of(player).Events; });
    On(answers, Maze::Walked, [](Player& player) { return TMaze::Of(player).Walked; });
    On(answers, Maze::Start, [](Player& player) {
        TMaze& maze = TMaze::Of(player);
        if (maze.CurGameState != 0 || !maze.HasRun()) throw Refusal{Refusal::NoMoreToday};
        ++maze.BeginMiGongCishu;
        maze.Begin();
    });
    On(answers, Maze::Move, Move);
    On(answers, Maze::Deal, Deal);
    On(answers, Maze::Answer, Answer);
    On(answers, Maze::Over, Leave);
    On(answers, Maze::Buy, [](Player& player, quint32 kind) {
        Buy(player, kind);
        return kind;
    });
    On(answers, Maze::Reset, [](Player& player) {
        TMaze& maze = TMaze::Of(player);
        const auto vip = TableCells(u"VipConfig"_s)[player.Character.VipLevel];
        if (maze.YiJingChongZhiCishu >= vip[u"LostsacredRefresh"_s].toUInt()) throw Refusal{Refusal::NoMoreToday};
        player.Pay(BASEINFOINDEX_Gold, Config(LostShenQi_ResetPrice).ToUInt());
        // This only makes room in HasRun; the maze itself stays untouched until a run is begun or
        // refilled.
        ++maze.YiJingChongZhiCishu;
    });
    On(answers, Maze::Forge, [](Player& player, const TMazeForge& forge) { Forge(player, forge, false); });
    On(answers, Maze::LevelUp, [](Player& player, const TMazeForge& forge) { Forge(player, forge, true); });
}
