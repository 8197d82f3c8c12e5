/*
 * Answers the requests about a player's beasts, such as training, feeding, washing, devouring,
 * evolving and placing them. The state sits in one TMyBeasts per player, reached through Mine,
 * which first grants what his level has opened since. Prices, experience and values come from
 * tables by way of Row and Config. Handlers check first, then pay, then change the beasts, so that
 * an early refusal leaves them as they were. What alters the formation's strength ends with
 * WorkOut and TellTotals, mostly through Tell, and GivenBy feeds both the totals shown and the
 * heroes' values.
 */
#include "Platform/Random.h"
#include "Processors/Game/Lobby/Heroes/TongLing/TongLingPackets.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "devserver/Strangers.h"
#include "devserver/TableCells.h"
#include "devserver/Veteran.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_CONFIGVALUE;

namespace {
constexpr quint32 LEVEL_Opens = 32, PRICE_Contract = 50;
constexpr int CELLS = 4;
constexpr quint32 LEVELS_Cells[] = {32, 40, 130}; // open the cells for training; the last one costs gold

// A row that the table lacks shows as isEmpty, which the handlers that sell something test before
// they take the payment.
TCells Row(const QString& table, quint32 row) { return TableCells(table)[row]; }

// The player's beasts. One comes to him when he is grown enough; a veteran has some more.
struct TMyBeasts : TBeastList {
    TMyBeasts() { Contract = {1, 0, 0}; }
    void Fields(FieldVisitor& v) {
        TBeastList::Fields(v);
        v("Begun", Begun);
    }
    // Saved with the beasts, so that a player who has since given all of them away doesn't get the
    // first one again.
    bool Begun = false;
    void Begin(bool veteran) {
        Begun = true;
        if (!Beasts.isEmpty()) return; // an older save didn't say so
        const quint32 most = quint32(Config(TongLing_Buy).Count());
        // Capped at the number of priced cells, because BuyCell uses OpenCells as an index into
        // that same list. With 3 cells bought and a list of 10, a newcomer gets 7, and a veteran
        // 10 instead of 11.
        OpenCells = std::min(most, OpenCells + (veteran ? 8 : 4)); // beside those that he has bought
        if (!veteran) return void(Join(10001, 1));
        EvolutionPoints = 150;
        for (const auto& [kind, level, position] :
             {std::tuple(10001, 20, 1), {10002, 12, 2}, {10003, 6, 0}, {10001, 5, 0}, {10002, 1, 0}})
            Join(kind, level).Position = position;
    }
    // The new number is one above the highest in the list, so 1, 2 and 5 are followed by 6, and an
    // empty list starts with 1. The reference returned points into Beasts: use it before anything
    // is added or removed.
    TBeast& Join(qint32 kind, qint32 level) {
        TBeast beast;
        for (const TBeast& each : Beasts) beast.Identifier1 = std::max(beast.Identifier1, each.Identifier1);
        ++beast.Identifier1;
        beast.Id = kind;
        beast.Level = level;
        beast.Washed.WashAttribute = {{CONST_COMMON::BASEATTRIBUTENAME_NearAttack, quint32(5 + level)}};
        Beasts += beast;
        return Beasts.last();
    }
    // Refuses by throwing, so callers needn't test the result. The reference points into Beasts
    // and doesn't outlast a change of that list's size.
    TBeast& Find(const TBeastKey& key) {
        for (TBeast& beast : Beasts)
            if (TBeastKey(beast) == key) return beast;
        throw Refusal{Refusal::Failed};
    }
};
// Every handler that needs the beasts comes through here, so levels gained since the last request
// count at once. It runs many times for one player, and therefore each grant below has to be
// harmless when repeated.
TMyBeasts& Mine(Player& player) {
    auto& mine = player.State<TMyBeasts>(u"TongLing"_s);
    if (!mine.Begun && player.Level() >= LEVEL_Opens) mine.Begin(IsVeteran(player));
    // Cells are numbered from 1 in the order of LEVELS_Cells: at level 45 a player has cells 1 and
    // 2. The fourth has no level here and comes only from OpenLast.
    for (quint32 cell = 1; const quint32 level : LEVELS_Cells) {
        if (player.Level() >= level && !mine.TrainingCells.contains(cell)) mine.TrainingCells += cell;
        ++cell;
    }
    const Value levels = Config(TongLing_zhen); // what opens each position: [kind, level]
    // Goes on from the number of positions already open, so none is added twice. This counts on
    // levels that don't fall from one position to the next; otherwise the size of the list
    // wouldn't tell which is the next to open.
    for (qint32 i = qint32(mine.FormationPositions.size()); i < levels.Count(); ++i)
        if (player.Level() >= levels[i][1].ToUInt()) mine.FormationPositions += quint32(i + 1);
    return mine;
}

void TellTotals(Player& player);
// Sends the changed beast first and the new totals last. It is meant for a beast that stays in the
// list; those that drop a beast answer with its key instead.
void Tell(Player& player, const TBeast& beast) {
    player.Send(CONST_NETWORK::PACKETID_SC_TongLingChange_Back, TTongLingRecord(beast));
    player.WorkOut();
    TellTotals(player);
}

// Attack, defence, life.
Value ValuesOf(const TBeast& beast) {
    // The column is named after the level, so a beast of level 12 reads "Lv12", a JSON array in
    // the order given above.
    return Value::FromJsonOrNone(Row(u"BB_Attribute"_s, quint32(beast.Id))[u"Lv%1"_s.arg(beast.Level)]);
}

// What the beasts in the formation give, with what they were washed to; the contract adds its percents.
Player::TValues GivenBy(TMyBeasts& mine) {
    using namespace CONST_COMMON;
    Player::TValues given{};
    for (const TBeast& beast : mine.Beasts) {
        // Beasts outside the formation add nothing, which is why Drop, refusing those inside it,
        // needn't work out the player again.
        if (!beast.isTongLingZhen()) continue;
        const Value own = ValuesOf(beast);
        // One attack number counts for both the physical and the magic kind, and so does the one
        // defence number below.
        for (const quint32 attack : {BASEATTRIBUTEINDEX_PhysicalAttack, BASEATTRIBUTEINDEX_MagicAttack})
            given[attack] += own[0].ToUInt();
        for (const quint32 defence : {BASEATTRIBUTEINDEX_PhysicalDefends, BASEATTRIBUTEINDEX_MagicDefends})
            given[defence] += own[1].ToUInt();
        given[BASEATTRIBUTEINDEX_Health] += own[2].ToUInt();
        for (const TTongLingAttribute& washed : beast.Washed.WashAttribute)
            Player::AddBonus(given, washed.type, washed.value);
    }
    const double contract = Row(u"BB_Contract"_s, mine.Contract.Level)[u"Add"_s].toDouble();
    // The percent comes last, over the washed bonuses too, and the result is rounded: a sum of 250
    // with 5 percent gives 262.5 and so 263.
    for (double& value : given) value = std::round(value * (1 + contract / 100));
    return given;
}

// The same for each of the four rows here.
void TellTotals(Player& player) {
    using namespace CONST_COMMON;
    constexpr quint32 SHOWN[] = {BASEATTRIBUTEINDEX_PhysicalAttack,  BASEATTRIBUTEINDEX_MagicAttack,
                                 BASEATTRIBUTEINDEX_PhysicalDefends, BASEATTRIBUTEINDEX_MagicDefends,
                                 BASEATTRIBUTEINDEX_Speed,           BASEATTRIBUTEINDEX_Health};
    const Player::TValues given = GivenBy(Mine(player));
    TBeastTotals totals;
    // The remainder starts SHOWN again after six values, so each row repeats the first: value 7 is
    // SHOWN[1], the magic attack.
    for (quint32 i = 0; i < totals.Values.size(); ++i)
        totals.Values[i] = Numbers::ToUInt(given[SHOWN[i % std::size(SHOWN)]]);
    player.Send(CONST_NETWORK::PACKETID_SC_TongLingShouAtrr_Sing_Back, totals);
}

constexpr qint32 LEVEL_Highest = 40;
// Asked before payment in Train and Feed, so that nobody pays for experience that a beast at the
// top can't use.
void CheckGrows(const TBeast& beast) {
    if (beast.Level >= LEVEL_Highest) throw Refusal{Refusal::Highest};
}
// CurExp counts within the level only, and what is left over goes on to the next one. If levels 3
// and 4 need 100 and 150, a fresh beast of level 3 that gets 270 ends at level 5 with 20.
void Grow(TBeast& beast, qint32 experience) {
    beast.CurExp += experience;
    for (;;) {
        const qint32 need = Row(u"BB_Exp"_s, quint32(beast.Id))[u"Lv%1"_s.arg(beast.Level)].toInt();
        // A need of 0 stands for a column that the table lacks; without this test such a beast
        // would climb to LEVEL_Highest for nothing. At the top the surplus stays in CurExp.
        if (need == 0 || beast.CurExp < need || beast.Level >= LEVEL_Highest) return;
        beast.CurExp -= need;
        ++beast.Level;
    }
}

// Gold draws from higher ones.
QList<TTongLingAttribute> Washed(quint32 way) {
    using namespace CONST_COMMON;
    constexpr quint32 kinds[] = {BASEATTRIBUTENAME_NearAttack, BASEATTRIBUTENAME_NearDefense, BASEATTRIBUTENAME_Speed,
                                 BASEATTRIBUTENAME_MAXHP, BASEATTRIBUTENAME_StrategyAttack};
    QRandomGenerator& random = Random::Source();
    QList<TTongLingAttribute> attributes;
    // Takes three neighbours in the circle of five, so the kinds always differ: a start at 4 gives
    // the kinds 4, 0 and 1. Values run from 10 to 69, or from 40 to 99 for gold.
    for (quint32 i = 0, first = random.bounded(5u); i < 3; ++i)
        attributes += {kinds[(first + i) % 5], (way == WAY_Gold ? 40 : 10) + random.bounded(60u)};
    return attributes;
}
quint32 SumOf(const QList<TTongLingAttribute>& attributes) {
    quint32 sum = 0;
    for (const TTongLingAttribute& each : attributes) sum += each.value;
    return sum;
}

// Takes the keys of the two prices, not the amounts. Any way other than WAY_Gold is paid in
// silver.
void PayWay(Player& player, quint32 way, quint32 silver, quint32 gold) {
    if (way == WAY_Gold) player.Pay(BASEINFOINDEX_Gold, Config(gold).ToUInt());
    else player.Pay(BASEINFOINDEX_SilverCoin, Config(silver).ToUInt());
}

void AnswersTraining(GameAnswers& answers) {
    On(answers, Beasts::Train, [](Player& player, const TBeastTrain& train) {
        TMyBeasts& mine = Mine(player);
        TBeast& beast = mine.Find(train);
        const bool taken = std::ranges::find(mine.Beasts, qint32(train.Cell), &TBeast::PosPeiYang) != mine.Beasts.end();
        // The row number is put together from rarity and mode: rarity 3 with mode 2 gives 10032.
        // Collect builds it the same way from the saved mode, so the two must change together.
        const auto way =
            Row(u"BB_Train"_s, 10'000 + 10 * Row(u"BB_Status"_s, quint32(beast.Id))[u"Rarity"_s].toUInt() + train.Mode);
        if (beast.isPeiYang() || taken || !mine.TrainingCells.contains(train.Cell) || way.isEmpty())
            throw Refusal{Refusal::Failed};
        CheckGrows(beast);
        player.Pay(BASEINFOINDEX_SilverCoin, way[u"Cost"_s].toUInt());
        // Each ExtraExp cell is a pair: the gold price is second and is used here, the factor on
        // the experience is first and is used by Collect. Option 0 means no extra.
        if (train.Option > 0)
            player.Pay(BASEINFOINDEX_Gold, Value::FromJsonOrNone(way[u"ExtraExp%1"_s.arg(train.Option)])[1].ToUInt());
        beast.PosPeiYang = qint32(train.Cell);
        beast.ModPeiYang = qint32(train.Mode);
        beast.TypePeiYang = qint32(train.Option);
        // A point in time and not a duration, so Collect has only to compare it with Now, and
        // Hurry has only to move it back.
        beast.TimeOver = qint32(Now() + way[u"TrainTime"_s].toUInt());
        return quint32(beast.TimeOver);
    });
    On(answers, Beasts::Hurry, [](Player& player, const TBeastKey& key) {
        TBeast& beast = Mine(player).Find(key);
        if (!beast.isPeiYang()) throw Refusal{Refusal::Failed};
        player.Spend(Config(TongLing_PropId).ToUInt());
        beast.TimeOver -= Config(TongLing_Time).ToInt();
        return quint32(beast.PosPeiYang);
    });
    // Only moves the end of the training. The beast keeps its cell, and the experience still has
    // to be fetched with Collect.
    On(answers, Beasts::Finish, [](Player& player, const TBeastKey& key) {
        TBeast& beast = Mine(player).Find(key);
        if (!beast.isPeiYang()) throw Refusal{Refusal::Failed};
        player.Pay(BASEINFOINDEX_Gold, Config(TongLing_GoldCost_0).ToUInt());
        beast.TimeOver = qint32(Now()) - 1; // over by the player's clock, too, or he would hurry what has ended
        return TBeastFaster{quint32(beast.PosPeiYang), quint32(beast.TimeOver)};
    });
    On(answers, Beasts::Collect, [](Player& player, const TBeastKey& key) {
        TBeast& beast = Mine(player).Find(key);
        if (!beast.isPeiYang()) throw Refusal{Refusal::Failed};
        if (quint32(beast.TimeOver) > Now()) throw Refusal{Refusal::TooEarly};
        const auto way = Row(u"BB_Train"_s, 10'000 + 10 * Row(u"BB_Status"_s, quint32(beast.Id))[u"Rarity"_s].toUInt() +
                                                quint32(beast.ModPeiYang));
        const double times =
            beast.TypePeiYang > 0 ? Value::FromJsonOrNone(way[u"ExtraExp%1"_s.arg(beast.TypePeiYang)])[0].ToReal() : 1;
        // Filled before the cell is given up in the next step, since the answer has to name it.
        // The product loses its fraction: 125 times 1.5 gives 187.
        const TBeastCollected collected{quint32(beast.PosPeiYang), quint32(way[u"GetExp"_s].toInt() * times)};
        beast.PosPeiYang = 0;
        Grow(beast, qint32(collected.Experience));
        Tell(player, beast);
        return collected;
    });
    On(answers, Beasts::Feed, [](Player& player, const TBeastFeed& feed) {
        TBeast& beast = Mine(player).Find(feed);
        CheckGrows(beast);
        // A count of 0 is taken as 1, both here and in the experience below, so that what is spent
        // and what is gained agree.
        player.Spend(Config(TongLing_TuFeiId).ToUInt(), std::max(1u, feed.Count));
        Grow(beast, Config(TongLing_TuFeiBaseExp).ToInt() * qint32(std::max(1u, feed.Count)));
        Tell(player, beast);
    });
    On(answers, Beasts::BuyStones, [](Player& player, const TBeastStones& stones) {
        const auto offer = Row(u"BB_BuyRapid"_s, stones.Offer);
        if (offer.isEmpty()) throw Refusal{Refusal::Failed};
        player.Pay(BASEINFOINDEX_Gold, Value::FromJsonOrNone(offer[u"Price"_s])[1].ToUInt());
        player.Reward(RewardsOf(offer[u"Award"_s], {}));
    });
}

void AnswersChanges(GameAnswers& answers) {
    On(answers, Beasts::Wash, [](Player& player, const TBeastWash& wash) {
        TBeast& beast = Mine(player).Find(wash);
        if (beast.isPeiYang()) throw Refusal{Refusal::Failed};
        PayWay(player, wash.Way, TongLing_SilverCoinWashCost, TongLing_GoldWashCost);
        // The draw waits beside the attributes in force, which GivenBy goes on using until
        // KeepWash decides. So nothing has to be worked out here.
        beast.Washed.WashingAttribute = Washed(wash.Way);
        TBeastWashed washed;
        static_cast<TBeastKey&>(washed) = wash;
        washed.Attributes = beast.Washed.WashingAttribute;
        return washed;
    });
    // Way means something else in this request: 0 throws the waiting draw away, and any other
    // value puts it in force.
    On(answers, Beasts::KeepWash, [](Player& player, const TBeastWash& choice) {
        TTongLingData& washed = Mine(player).Find(choice).Washed;
        if (washed.WashingAttribute.isEmpty()) throw Refusal{Refusal::Failed};
        if (choice.Way != 0) washed.UpdateWashingDateToWashData();
        else washed.ClearWashingAttribute();
        player.WorkOut();
        TellTotals(player);
        return choice;
    });
    On(answers, Beasts::Devour, [](Player& player, const TBeastDevour& devour) {
        TMyBeasts& mine = Mine(player);
        // A copy, because the beast leaves the list below while its level is still needed.
        const TBeast eaten = mine.Find(devour.Eaten);
        if (devour.Eater == devour.Eaten || eaten.isPeiYang() || eaten.isTongLingZhen()) throw Refusal{Refusal::Failed};
        PayWay(player, devour.Way, TongLing_SilverCoinDevourCost, TongLing_GoldDevourCost);
        mine.Beasts.removeIf([&](const TBeast& each) { return TBeastKey(each) == devour.Eaten; });
        // Looked up only after the removal, which shifts the entries behind the eaten one and
        // would spoil an earlier reference.
        TBeast& eater = mine.Find(devour.Eater);
        // A beast of level 12 is worth 2400 experience, whatever it had collected towards its next
        // level.
        Grow(eater, 200 * eaten.Level);
        const auto drawn = Washed(devour.Way);
        // The draw counts only if its sum is higher, whatever the kinds. The single attribute from
        // Join is at most 25 for the levels used here, and the lowest draw sums to 30, so the
        // first devouring replaces it.
        if (SumOf(drawn) > SumOf(eater.Washed.WashAttribute)) eater.Washed.WashAttribute = drawn;
        player.WorkOut();
        TellTotals(player);
        TBeastDevoured devoured;
        static_cast<TBeastKey&>(devoured) = devour.Eater;
        devoured.Attributes = eater.Washed.WashAttribute;
        devoured.CurExp = quint32(eater.CurExp);
        devoured.Level = quint32(eater.Level);
        return devoured;
    });
    On(answers, Beasts::Evolve, [](Player& player, const TBeastEvolve& evolve) {
        TMyBeasts& mine = Mine(player);
        TBeast& beast = mine.Find(evolve);
        const auto kind = Row(u"BB_Status"_s, quint32(beast.Id));
        if (!kind[u"EvoTarget"_s].contains(QString::number(evolve.Target)) || beast.Level < kind[u"EvoLevel"_s].toInt())
            throw Refusal{Refusal::LevelTooLow};
        const quint32 points = Row(u"BB_Status"_s, evolve.Target)[u"GetPoint"_s].toUInt();
        // Only kind, level and experience change; the place in the formation and the washed
        // attributes stay. The points were read from the row of the target, not from that of the
        // old kind.
        beast.Id = qint32(evolve.Target);
        beast.Level = 1;
        beast.CurExp = 0;
        mine.EvolutionPoints += points;
        Tell(player, beast);
        player.Send(CONST_NETWORK::PACKETID_SC_TongLingAllExp_Back, mine.EvolutionPoints);
        return points;
    });
    On(answers, Beasts::BuyBeast, [](Player& player, quint32 id) {
        TMyBeasts& mine = Mine(player);
        const auto offer = Row(u"BB_EvoShop"_s, id);
        const quint32 cost = offer[u"Cost"_s].toUInt();
        if (offer.isEmpty()) throw Refusal{Refusal::Failed};
        if (mine.EvolutionPoints < cost) throw Refusal{Refusal::NoPoints};
        if (mine.Beasts.size() >= mine.OpenCells) throw Refusal{Refusal::BagFull};
        mine.EvolutionPoints -= cost;
        // Join's reference goes straight into Tell, which adds no beasts, so it is still good
        // there.
        Tell(player, mine.Join(offer[u"Bbid"_s].toInt(), 1));
        player.Send(CONST_NETWORK::PACKETID_SC_TongLingAllExp_Back, mine.EvolutionPoints);
    });
}
} // namespace

void AnswersTongLing(GameAnswers& answers) {
    // The hero's record isn't looked at, so the beasts give the same to whichever hero is being
    // worked out.
    Player::Strengthen(u"TongLing"_s, [](Player& player, const THeroRecordPacket&, Player::TValues& values) {
        const Player::TValues given = GivenBy(Mine(player));
        for (size_t i = 0; i < given.size(); ++i) values[i] += given[i];
    });
    On(answers, Beasts::List, [](Player& player) {
        TellTotals(player);
        // Copies only the TBeastList part; Begun is for the save and doesn't reach the client.
        return TBeastList(Mine(player));
    });
    On(answers, Beasts::LittlePet, [](Player& player) { return player.Character.LittlePetId; });
    On(answers, Beasts::Drop, [](Player& player, const TBeastKey& key) {
        TMyBeasts& mine = Mine(player);
        const TBeast beast = mine.Find(key);
        if (beast.isPeiYang() || beast.isTongLingZhen()) throw Refusal{Refusal::Failed};
        mine.Beasts.removeIf([&](const TBeast& each) { return TBeastKey(each) == key; });
        TBeastReleased released;
        static_cast<TBeastKey&>(released) = key;
        released.Amount = Row(u"BB_Drop"_s, quint32(beast.Id))[u"Lv%1"_s.arg(beast.Level)].toUInt();
        mine.EvolutionPoints += released.Amount;
        player.Send(CONST_NETWORK::PACKETID_SC_TongLingAllExp_Back, mine.EvolutionPoints);
        return released;
    });
    On(answers, Beasts::BuyCell, [](Player& player) {
        TMyBeasts& mine = Mine(player);
        // Indexed by the cells already open, so with 4 open, entry 4 prices the fifth. Past the
        // end there is no price, and that is the limit. An entry holds the currency, 0 for silver,
        // and then the amount.
        const Value price = Config(TongLing_Buy)[qint32(mine.OpenCells)];
        if (price.IsNone()) throw Refusal{Refusal::Failed};
        player.Pay(price[0].ToInt() == 0 ? BASEINFOINDEX_SilverCoin : BASEINFOINDEX_Gold, price[1].ToUInt());
        return ++mine.OpenCells;
    });
    On(answers, Beasts::Put, [](Player& player, const TBeastPut& put) {
        TMyBeasts& mine = Mine(player);
        TBeast& beast = mine.Find(put);
        if (!mine.FormationPositions.contains(put.Position)) throw Refusal{Refusal::Failed};
        // Whoever stands there is sent out and the client is told of him first, before the
        // newcomer takes the place. The beast itself is passed over, so putting it where it
        // already stands is harmless.
        for (TBeast& other : mine.Beasts) { // a place is for one
            if (other.Position != qint32(put.Position) || TBeastKey(other) == put) continue;
            other.Position = 0;
            Tell(player, other);
        }
        beast.Position = qint32(put.Position);
        Tell(player, beast);
        return put.Position;
    });
    On(answers, Beasts::Take, [](Player& player, const TBeastKey& key) {
        TBeast& beast = Mine(player).Find(key);
        beast.Position = 0;
        Tell(player, beast);
        return quint32(0);
    });
    On(answers, Beasts::Opened,
       [](Player& player) { player.Send(Beasts::Positions.Answers, TBeastNumbers{Mine(player).FormationPositions}); });
    // With 0 the client only asks whether more is open by now.
    answers.Answer<quint32>(Beasts::OpenLast.Asks, [](GamePlayer& connection, quint32 cell) {
        Player& player = Player::Of(connection);
        TMyBeasts& mine = Mine(player);
        if (cell == 0) return connection.Send(Beasts::Cells.Answers, TBeastNumbers{mine.TrainingCells});
        const quint32 price = Config(TongLing_GoldCost_1).ToUInt();
        // Gold is compared here and not left to Pay, because this request answers with its own
        // packet and one code for every failure.
        if (cell != CELLS || mine.TrainingCells.contains(cell) || player.Amount(BASEINFOINDEX_Gold) < price)
            return connection.Send(Beasts::OpenLast.Answers, Refusal::NoGold);
        player.Pay(BASEINFOINDEX_Gold, price);
        mine.TrainingCells += cell;
        connection.Send(Beasts::OpenLast.Answers, quint32(0));
    });
    On(answers, Beasts::Contract, [](Player& player) {
        TMyBeasts& mine = Mine(player);
        const auto row = Row(u"BB_Contract"_s, mine.Contract.Level);
        // Turns a refusal into its number, since the client expects it inside the contract's own
        // answer.
        const quint32 result = Granted([&] {
            if (!TableCells(u"BB_Contract"_s).contains(mine.Contract.Level + 1)) throw Refusal{Refusal::Highest};
            player.Pay(BASEINFOINDEX_Soul, PRICE_Contract);
        });
        if (result != 0) return TContractAnswer{0, result, {}};
        ++mine.Contract.Count;
        mine.Contract.Experience += PRICE_Contract;
        // Each payment adds 50, and what exceeds the need is dropped. With a need of 120 the third
        // payment reaches 150, and the next level starts at 0. The row was read before the level
        // rose, so it is the one being completed.
        if (mine.Contract.Experience >= row[u"Exp"_s].toUInt()) {
            ++mine.Contract.Level;
            mine.Contract.Experience = 0;
            player.WorkOut();
            TellTotals(player);
        }
        return TContractAnswer{0, 0, mine.Contract};
    });
    On(answers, Beasts::Others, [](Player& player, const TBeastKey& key) {
        Player somebody = Somebody(player, key.Identifier1);
        TOthersBeasts others{somebody.Character.LittlePetId, {}};
        if (somebody.Character.Identifier1) { // he plays here
            for (const TBeast& beast : Mine(somebody).Beasts)
                if (beast.isTongLingZhen()) others.Beasts += beast;
            return others;
        }
        TTongLingRecord beast;
        beast.Level = qint32(std::min(40u, 1 + CONST_COMMON::GetMainHeroLogicLevel(qint32(somebody.Level())) / 4));
        for (const qint32 kind : {10003, 10001}) {
            beast.Id = kind;
            ++beast.Position;
            others.Beasts += beast;
        }
        return others;
    });
    AnswersTraining(answers);
    AnswersChanges(answers);
}
