/*
 * Lets a player call relics from five masters, keep them in a depot, join them into stronger ones
 * and put them on heroes. The relics lie in one list and differ by place: the table, where calls
 * and summons put them, the depot with its numbered cells, or a hero. Mine fetches this list and
 * first corrects it after a rebirth. Adding to or removing from the list can move its elements, so
 * methods hand on ids or copies and look relics up again. Changes are told to the client as
 * deleted ids and as added relics in their present state.
 */
#include "Platform/Random.h"
#include "Processors/Game/Lobby/Growth/BloodFete/BloodFetePackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "devserver/Strangers.h"
#include "devserver/TableCells.h"
#include "devserver/Veteran.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_CONFIGVALUE;

namespace {
constexpr quint32 ROW_Shard = 10101, LEVEL_Opens = 35, NUMEN = 20, DEPOT = CONST_BLOODFETE::PackageNum;
constexpr qint32 CALLS_Free = 3;                                 // a day
constexpr quint32 FIRST[] = {10001, 10201, 10301, 10401, 10501}; // what each master gives at his best

TCells Row(quint32 relic) { return TableCells(u"FollowBloodBound"_s)[relic]; }

struct TMyRelics : TRelicState {
    TMyRelics() {
        // Locked cells are counted, so DEPOT - Locked is the number of open ones, and cells from
        // that number on are closed.
        Locked = DEPOT - Config(FollowBloodBound_DefaultNum).ToUInt();
        FreeCalls = CALLS_Free;
    }
    void Begin() {
        Begun = true;
        DebrisNum = 80;
        for (const quint32 row : {10002u, 10201u, 10301u}) Add(row, TRelic::PLACE_Depot);
        for (const quint32 row : {10001u, ROW_Shard}) Add(row, TRelic::PLACE_Table);
    }
    // The new id is one above the highest in the list: after 1, 2 and 5 comes 6. FreeCell throws
    // for a full depot before anything is appended. The returned reference holds until the list
    // changes again.
    TRelic& Add(quint32 row, quint8 place) {
        quint32 last = 0;
        for (const TRelic& relic : Relics) last = std::max(last, relic.Id.Low());
        Relics += TRelic{place, 0, UInt64(last + 1), row, place == TRelic::PLACE_Depot ? FreeCell() : -1, 0};
        return Relics.last();
    }
    TRelic& Find(const UInt64& id) {
        for (TRelic& relic : Relics)
            if (relic.Id == id) return relic;
        throw Refusal{Refusal::Failed};
    }
    // Hero 0 stands for the depot. Relics on the table aren't found here, they have no place of
    // their own and position -1.
    const TRelic* At(quint32 hero, qint32 position) const {
        const quint8 place = hero ? TRelic::PLACE_Hero : TRelic::PLACE_Depot;
        for (const TRelic& relic : Relics)
            if (relic.Place == place && relic.Hero == hero && relic.Position == position) return &relic;
        return nullptr;
    }
    // The lowest open cell that is empty. It throws when there is none, so call it before changing
    // anything else.
    qint32 FreeCell() const {
        for (quint32 cell = 0; cell < DEPOT - Locked; ++cell)
            if (!At(0, qint32(cell))) return qint32(cell);
        throw Refusal{Refusal::BagFull};
    }
    qsizetype Count(quint8 place) const { return std::ranges::count(Relics, place, &TRelic::Place); }
    // The id must not be a reference into Relics itself, since the elements move while it is still
    // being compared.
    void Remove(const UInt64& id) {
        Relics.removeIf([&](const TRelic& relic) { return relic.Id == id; });
    }
    // The masters stay as they are, so one opened yesterday can still be called today.
    void NewDay() {
        FreeCalls = CALLS_Free;
        HalfPrice = 0;
    }
    void Fields(FieldVisitor& v) {
        v("Relics", Relics)("Masters", Masters)("FreeCalls", FreeCalls)("HalfPrice", HalfPrice);
        v("DebrisNum", DebrisNum)("Locked", Locked)("Begun", Begun);
    }
    bool Begun = false; // a veteran has some
};
// The first relics wait for the opening level and are given once, as Begun is saved along with
// them. Every access to the player's own relics goes through here, so the number of a reborn hero
// is corrected before anything compares it.
TMyRelics& Mine(Player& player) {
    auto& mine = player.State<TMyRelics>(u"BloodFete"_s);
    if (!mine.Begun && player.Level() >= LEVEL_Opens && IsVeteran(player)) mine.Begin();
    for (TRelic& relic : mine.Relics) {
        if (relic.Place != TRelic::PLACE_Hero) continue;
        const quint32 hero = player.PresentNumber(relic.Hero); // he may have been reborn
        if (hero == relic.Hero) continue;
        // If the present hero already has a relic in that position, the old one goes to the table
        // with its id, row and experience kept. Otherwise two relics would share one position, and
        // At would find just the first.
        if (mine.At(hero, quint32(relic.Position)))
            relic = {TRelic::PLACE_Table, 0, relic.Id, relic.Row, -1, relic.Exp};
        else relic.Hero = hero;
    }
    return mine;
}

// To a cell of the depot, or to a place of a hero that is open for his level.
TRelic Move(Player& player, const TRelicPlace& place) {
    TMyRelics& mine = Mine(player);
    const Value levels = Config(FollowBloodBound_RoleHole_Openlevel);
    const THeroRecordPacket* hero = player.Hero(place.Hero);
    // The target must be empty and exist: an open cell for hero 0, or else a position the config
    // has a level for on a hero he really has. The count is checked before levels is read at that
    // position.
    if (mine.At(place.Hero, qint32(place.Position)) ||
        (place.Hero == 0 ? place.Position >= DEPOT - mine.Locked : !hero || place.Position >= levels.Count()))
        throw Refusal{Refusal::Failed};
    if (hero && hero->Hero.Level < levels[qint32(place.Position)].ToUInt()) throw Refusal{Refusal::LevelTooLow};
    // Find may still refuse an unknown id, and until here nothing has changed.
    TRelic& relic = mine.Find(place.Id);
    relic.Hero = place.Hero;
    relic.Place = place.Hero ? TRelic::PLACE_Hero : TRelic::PLACE_Depot;
    relic.Position = qint32(place.Position);
    player.WorkOut();
    return relic;
}

// Works the player out again as well, since an added relic may be one that a hero has on.
void TellAdded(Player& player, const QList<TRelic>& relics, const QString& summoned = {}) {
    player.Send(Relics::Added.Answers, quint32(0), TRelicsAdded{summoned, relics});
    player.WorkOut();
}
// Reads the relics from the list by id, so they show their state after all changes, and ids that
// have been devoured since drop out by themselves.
void TellAdded(Player& player, const QList<UInt64>& ids) { // as they are by now
    QList<TRelic> relics = Mine(player).Relics;
    relics.removeIf([&](const TRelic& relic) { return !ids.contains(relic.Id); });
    TellAdded(player, relics);
}
void TellDeleted(Player& player, const QList<UInt64>& ids) {
    player.Send(Relics::Deleted.Answers, quint32(0), TRelicIds{ids});
}

bool CanGrow(const TRelic& relic) { return Row(relic.Row)[u"NextLevelID"_s].toUInt() != 0; }
// The level counts first and experience decides between equals: level 3 with 0 comes before level
// 2 with 500.
auto Rank(const TRelic& relic) { return std::pair(Row(relic.Row)[u"Level"_s].toInt(), relic.Exp); }

// The best of its kind in the depot that still grows, beside this one.
TRelic* LikeOf(TMyRelics& mine, const TRelic& relic) {
    TRelic* best = nullptr;
    for (TRelic& each : mine.Relics)
        if (each.Place == TRelic::PLACE_Depot && !(each.Id == relic.Id) && CanGrow(each) &&
            Row(each.Row)[u"Name"_s] == Row(relic.Row)[u"Name"_s] && (!best || Rank(*best) < Rank(each)))
            best = &each;
    return best;
}

// One relic gets all that another one is worth.
void Devour(TMyRelics& mine, TRelic& eater, const TRelic& eaten) {
    if (!CanGrow(eater)) throw Refusal{Refusal::Highest};
    eater.Exp += Row(eaten.Row)[u"DevourExp"_s].toUInt() + eaten.Exp;
    // One meal can raise several levels. With needs of 100 and 200, an experience of 350 passes
    // both and leaves 50. At the last level the rest simply stays.
    for (;;) {
        const auto row = Row(eater.Row);
        const quint32 need = row[u"NeedExp"_s].toUInt(), next = row[u"NextLevelID"_s].toUInt();
        if (next == 0 || eater.Exp < need) break;
        eater.Exp -= need;
        eater.Row = next;
    }
    mine.Remove(eaten.Id);
}

// Each joins a better one of its kind in the depot, as far as there is one.
void Join(Player& player, const QList<UInt64>& relics) {
    TMyRelics& mine = Mine(player);
    QList<UInt64> gone, eaters;
    for (const UInt64& id : relics) {
        const TRelic relic = mine.Find(id);
        TRelic* eater = LikeOf(mine, relic);
        // The better one survives: a relic that ranks above its best partner isn't given away to
        // it. Equal ones do join.
        if (!eater || Rank(*eater) < Rank(relic)) continue;
        // Noted before Devour, which makes the pointer stale. An eater may be eaten itself later
        // in this loop, in which case TellAdded leaves it out.
        eaters += eater->Id;
        gone += relic.Id;
        Devour(mine, *eater, relic);
    }
    if (gone.isEmpty()) throw Refusal{Refusal::NoneAlike};
    TellDeleted(player, gone);
    TellAdded(player, eaters);
}

// A call may open the next master, and closes all but the first one otherwise.
TRelicCalled Call(Player& player, const TRelicCall& call) {
    constexpr quint32 prices[] = {FollowBloodBound_FirstMaster_Expend, FollowBloodBound_SecondMaster_Expend,
                                  FollowBloodBound_ThirdMaster_Expend, FollowBloodBound_FourthMaster_Expend,
                                  FollowBloodBound_FifthMaster_Expend};
    TMyRelics& mine = Mine(player);
    // In Masters 0 means open. The index is checked first, because it comes from the client and is
    // used on the arrays.
    if (call.Master >= std::size(prices) || mine.Masters[call.Master] != 0) throw Refusal{Refusal::Failed};
    if (mine.Count(TRelic::PLACE_Table) >= NUMEN) throw Refusal{Refusal::BagFull};
    // Free calls count for the first master alone. The others cost silver even while free calls
    // are left.
    if (mine.FreeCalls > 0 && call.Master == 0) --mine.FreeCalls;
    else player.Pay(BASEINFOINDEX_SilverCoin, Config(prices[call.Master]).ToUInt());
    QRandomGenerator& random = Random::Source();
    const quint32 luck = random.bounded(100u);
    // Of 100 cases 35 give the shard, 50 the master's own relic and 15 that of the master before
    // him. The first master has none before him, so he gives his own in 65 cases.
    const quint32 row = luck < 35 ? ROW_Shard : FIRST[luck < 85 || call.Master == 0 ? call.Master : call.Master - 1];
    // The last master has no next one, and no second number is drawn for him.
    const bool promoted = call.Master + 1 < std::size(prices) && random.bounded(100u) < 45;
    // Closes the others after a successful call too, including the master just called, unless he
    // is the first.
    mine.Masters = {0, 1, 1, 1, 1};
    if (promoted) mine.Masters[call.Master + 1] = 0;
    mine.DebrisNum += luck < 35;
    TRelicCalled called;
    called.NewName = Row(row)[u"Name"_s];
    called.NewIndex = promoted ? qint32(call.Master + 1) : 0;
    called.Masters = mine.Masters;
    called.FreeCalls = mine.FreeCalls;
    called.DebrisNum = mine.DebrisNum;
    // A shard sold at once isn't put on the table, but it has been counted in DebrisNum above all
    // the same.
    if (row == ROW_Shard && call.Choices.AutoSell) player.Earn(BASEINFOINDEX_SilverCoin, Row(row)[u"Price"_s].toUInt());
    else called.Relics = {mine.Add(row, TRelic::PLACE_Table)};
    return called;
}
} // namespace

void AnswersBloodFete(GameAnswers& answers) {
    // The heroes of invented ones have a relic each, and the stronger ones a second one.
    On(answers, Relics::Others, [](Player& player, quint64 number) {
        Player somebody = Somebody(player, quint32(number));
        TOthersRelics relics;
        // A real player's own list is used, reduced to what his heroes have on, as the depot and
        // table are nobody else's business.
        if (somebody.Character.Identifier1) { // he plays here
            relics.Relics = Mine(somebody).Relics;
            relics.Relics.removeIf([](const TRelic& relic) { return relic.Place != TRelic::PLACE_Hero; });
            return relics;
        }
        for (const THeroRecordPacket& hero : somebody.Heros)
            for (qint32 i = 0; i < (hero.Hero.Level >= LEVEL_Opens ? 2 : 1); ++i) {
                const auto count = quint32(relics.Relics.size());
                // Number and order alone select the relic, so asking again gives the same. For
                // number 7 the first is FIRST[2], as 7 % 5 is 2, and the second is FIRST[3].
                relics.Relics += TRelic{TRelic::PLACE_Hero,
                                        hero.Hero.Identifier,
                                        UInt64(count + 1),
                                        FIRST[(number + count) % std::size(FIRST)],
                                        i,
                                        0};
            }
        return relics;
    });
    Player::Strengthen(u"BloodFete"_s, [](Player& player, const THeroRecordPacket& hero, Player::TValues& values) {
        for (const TRelic& relic : Mine(player).Relics)
            if (relic.Place == TRelic::PLACE_Hero && relic.Hero == hero.Hero.Identifier)
                Player::AddBonuses(values, Row(relic.Row)[u"AddAttr"_s]);
    });
    On(answers, Relics::Load, [](Player& player) { return TRelicState(Mine(player)); });
    On(answers, Relics::Call, Call);
    On(answers, Relics::Summon, [](Player& player, const TRelicChoices&) {
        TMyRelics& mine = Mine(player);
        const quint32 price = Config(FollowBloodBound_SummonExpend).ToUInt();
        // The first summon of a day costs half. HalfPrice turns to 1 once that is paid, and NewDay
        // sets it back.
        player.Pay(BASEINFOINDEX_Gold, mine.HalfPrice == 0 ? price / 2 : price);
        mine.HalfPrice = 1;
        // Opens the fourth master in addition, without closing another one as Call does.
        mine.Masters[3] = 0;
        const TRelic relic = mine.Add(FIRST[3], TRelic::PLACE_Table);
        TellAdded(player, {relic}, Row(relic.Row)[u"Name"_s]);
        // The added relic alone doesn't show the opened master or the used half price, so the
        // whole state follows.
        player.Send(Relics::Load.Answers, quint32(0), TRelicState(mine));
    });
    On(answers, Relics::Keep, [](Player& player, const TRelicKeep& keep) {
        TMyRelics& mine = Mine(player);
        QList<UInt64> kept;
        for (const UInt64& id : keep.Ids) {
            TRelic& relic = mine.Find(id);
            if (relic.Place != TRelic::PLACE_Table || relic.Row == ROW_Shard) continue;
            if (keep.AutoCompound && LikeOf(mine, relic)) {
                // Join removes the relic from the list, which leaves the reference stale, so the
                // loop goes on without touching it again.
                Join(player, {id});
                continue;
            }
            // Ends quietly instead of letting FreeCell throw, so that the relics kept so far are
            // still told to the client. The rest stay on the table.
            if (mine.Count(TRelic::PLACE_Depot) >= qsizetype(DEPOT - mine.Locked)) break;
            relic.Position = mine.FreeCell();
            relic.Place = TRelic::PLACE_Depot;
            kept += id;
        }
        TellAdded(player, kept);
    });
    On(answers, Relics::Sell, [](Player& player, const TRelicIds& sell) {
        TMyRelics& mine = Mine(player);
        for (const UInt64& id : sell.Ids) {
            // The price is read before the relic is removed. An unknown id stops the sale there,
            // with the relics before it already sold.
            player.Earn(BASEINFOINDEX_SilverCoin, Row(mine.Find(id).Row)[u"Price"_s].toUInt());
            mine.Remove(id);
        }
        return sell;
    });
    On(answers, Relics::Move, Move);
    On(answers, Relics::PutOn,
       [](Player& player, const TRelicPlace& place) { TellAdded(player, {Move(player, place)}); });
    On(answers, Relics::TakeOff, [](Player& player, const TRelicPlace& place) {
        TMyRelics& mine = Mine(player);
        TRelic& relic = mine.Find(place.Id);
        // First of all steps, since it throws when the depot is full, and the relic then stays on
        // the hero unchanged.
        relic.Position = mine.FreeCell();
        relic.Place = TRelic::PLACE_Depot;
        relic.Hero = 0;
        TellAdded(player, {relic});
    });
    On(answers, Relics::Devour, [](Player& player, const TRelicDevour& devour) {
        TMyRelics& mine = Mine(player);
        if (devour.First.Whole() == 0) { // the best of each kind takes the others, the least of them first
            QList<TRelic> depot = mine.Relics;
            depot.removeIf([](const TRelic& relic) { return relic.Place != TRelic::PLACE_Depot || !CanGrow(relic); });
            // With the least first, each relic finds a better partner still there: of three alike,
            // the best takes the lowest and then the middle one. If it reaches its last level
            // meanwhile, LikeOf turns to the next best.
            std::ranges::sort(depot, {}, Rank);
            QList<UInt64> ids;
            for (const TRelic& relic : depot) ids += relic.Id;
            return Join(player, ids);
        }
        // A copy, as Devour removes this relic from the list but its id is still needed below.
        const TRelic eaten = mine.Find(devour.Second);
        Devour(mine, mine.Find(devour.First), eaten);
        TellDeleted(player, {eaten.Id});
        TellAdded(player, {mine.Find(devour.First)});
    });
    On(answers, Relics::Trade, [](Player& player, quint32 row) {
        TMyRelics& mine = Mine(player);
        const auto offer = TableCells(u"FollowBloodBoundExchange"_s)[row];
        const quint32 cost = offer[u"Cost"_s].toUInt();
        if (offer.isEmpty()) throw Refusal{Refusal::Failed};
        if (mine.DebrisNum < cost) throw Refusal{Refusal::NoItems};
        // Comes before the cost is taken, as Add refuses when the depot is full. The same number
        // names the offer and the relic's row.
        TellAdded(player, {mine.Add(row, TRelic::PLACE_Depot)});
        mine.DebrisNum -= cost;
        return TRelicDebris{mine.Debris, mine.DebrisNum};
    });
    On(answers, Relics::OpenCells, [](Player& player, quint32 cells) {
        TMyRelics& mine = Mine(player);
        if (cells == 0 || cells > mine.Locked) throw Refusal{Refusal::Failed};
        // Cells opened beyond the default ones: with 10 by default and 13 open it is 3. It is
        // worked out before Locked changes and selects the price.
        const qint32 bought = qint32(DEPOT - mine.Locked) - Config(FollowBloodBound_DefaultNum).ToInt();
        player.Pay(BASEINFOINDEX_Gold, ConfigAt(FollowBloodBound_Depot_OpenExpend, bought));
        return mine.Locked -= cells;
    });
}
