/*
 * Keeps each player's standing on a road of venues, with their events and battles, and a mall
 * where points are spent. TRoad is the saved state, filled from the tables, and the handlers at
 * the end change it and reply with it. Events bring points when Info is asked, battles when their
 * award is taken, and both go through Score, which also opens a venue's medal once enough points
 * are there. Battles and medals move from 0 to MASTERROAD_Open, when something waits to be
 * claimed, and then to MASTERROAD_Geted. A claimed medal strengthens the heroes, so its status
 * feeds the bonus handler.
 */
#include "Processors/Game/Lobby/Trials/MasterRoad/MasterRoadPackets.h"
#include "devserver/Deeds.h"
#include "devserver/Ladders.h"
#include "devserver/TableCells.h"
#include "devserver/Trials.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_NETWORK;

namespace {
constexpr qint32 PRICE_First = 10, PRICE_More = 5;
// Nine rivals and the player himself; other players with a manifesto come on top of these.
constexpr quint32 SERVED = 10; // in the temple
enum TCounted : quint32 { COUNTED_Stages = 1, COUNTED_Heros, COUNTED_Trains };

struct TRoad : TMasterRoadInfo {
    QString Manifesto;
    TRoad() { NewDay(); }
    // The constructor calls this too, so a new state and a new day are filled the same way. Venues
    // must be added first, because Find throws when an event or battle names a venue that isn't in
    // the list yet. Entries already there keep their points and status.
    void NewDay() { // there may be more on the road than yesterday
        for (const auto& row : TableRows(u"MasterRoadVenue"_s)) Have(Venues, row);
        for (const auto& row : TableRows(u"MasterRoadEvent"_s))
            Have(Find(Venues, row[u"venue"_s].toUInt()).Events, row);
        for (const auto& row : TableRows(u"MasterRoadBattle"_s))
            Have(Find(Venues, row[u"theVenue"_s].toUInt()).Battles, row);
        for (const auto& row : TableRows(u"MasterRoadMall"_s)) Have(Mall, row);
        // An award that is still open stays claimable overnight, while any other status falls back
        // to 0. Tries return to the table's number and the price of another one to PRICE_First.
        // Venues and events aren't reset, so their points and medals last.
        for (TVenue& venue : Venues)
            for (TBattle& battle : venue.Battles)
                battle = {battle.Id, battle.Status == MASTERROAD_Open ? MASTERROAD_Open : 0,
                          TableCells(u"MasterRoadBattle"_s)[battle.Id][u"challengeTimes"_s].toInt(), PRICE_First};
        for (TMall& offer : Mall)
            offer.LimitCount = EntriesOf(TableCells(u"MasterRoadMall"_s)[offer.Id][u"dailyLimit"_s]).value(0).ToInt();
    }
    void Fields(FieldVisitor& v) {
        TMasterRoadInfo::Fields(v);
        v("Manifesto", Manifesto);
    }
    // Adds an entry only if its Id is new, so calling it each day makes no duplicates and leaves
    // earlier progress alone. A new entry has just its Id set.
    template <class T> static void Have(QList<T>& entries, const auto& row) {
        const quint32 identifier = row[u"Id"_s].toUInt();
        if (std::ranges::find(entries, identifier, &T::Id) == entries.end()) entries += T{identifier};
    }
    // Refuses instead of returning nothing, so callers needn't check. The reference points into
    // the list and mustn't be kept while entries are being added.
    template <class T> static T& Find(QList<T>& entries, quint32 identifier) {
        for (T& entry : entries)
            if (entry.Id == identifier) return entry;
        throw Refusal{Refusal::Failed};
    }
    TVenue& VenueOf(quint32 battle) {
        return Find(Venues, TableCells(u"MasterRoadBattle"_s)[battle][u"theVenue"_s].toUInt());
    }
    TBattle& Battle(quint32 identifier) { return Find(VenueOf(identifier).Battles, identifier); }
    static TRoad& Of(Player& player) { return player.State<TRoad>(u"MasterRoad"_s); }
};

// Points are for the venue's medal, and for the shop.
void Score(TRoad& road, TMasterRoadInfo::TVenue& venue, qint32 points) {
    // MyScore is what Trade spends, while CurPoint stays with the venue. Buying in the mall
    // therefore never takes away progress towards a medal.
    road.MyScore += points;
    venue.CurPoint += points;
    // Only a venue at 0 can open. Without that check, points earned after the medal is worn would
    // set it back to Open and its bonuses would stop.
    if (venue.Status == 0 && venue.CurPoint >= TableCells(u"MasterRoadVenue"_s)[venue.Id][u"allAchievePoint"_s].toInt())
        venue.Status = MASTERROAD_Open;
}

// What he has done meanwhile brings its points by itself.
TMasterRoadInfo Info(Player& player) {
    TRoad& road = TRoad::Of(player);
    for (auto& venue : road.Venues)
        for (auto& event : venue.Events) {
            const auto row = TableCells(u"MasterRoadEvent"_s)[event.Id];
            // The first number of the cell is how much is wanted, the second which TCounted it is
            // about.
            const auto asks = EntriesOf(row[u"type"_s]);
            const quint32 counted = asks.value(1).ToUInt();
            // Anything but stages and trains counts heroes, less the one at the front of the list.
            // The list must hold at least one, as the subtraction is unsigned.
            const quint32 done = counted == COUNTED_Stages   ? TimesDone(player, DEED_Stage)
                                 : counted == COUNTED_Trains ? TimesDone(player, DEED_Train)
                                                             : quint32(player.Heros.size()) - 1;
            const quint32 wanted = asks.value(0).ToUInt();
            // Progress stops at the goal: 7 done of 5 wanted shows as 5.
            event.Progress = qint32(std::min(done, wanted));
            // The exchange runs only once the goal is reached. It marks the event and tells
            // whether it was marked before, so Score is called once per event however often Info
            // is asked.
            if (done < wanted || std::exchange(event.Status, MASTERROAD_Geted) == MASTERROAD_Geted) continue;
            Score(road, venue, row[u"achievementReward"_s].toInt());
        }
    // Returned as the base type, so the client gets the road without the manifesto.
    return road;
}

// The conditions of a battle that he hasn't met: all, if he lost it.
struct TMissed {
    quint32 Battle = 0;
    QList<quint32> Conditions; // of its battleCondition

    TMissed(quint32 battle, const TTrial& trial) : Battle(battle) {
        // Counts only the rows of this battle, so the numbers are positions among its own
        // conditions. With three conditions and only the second unmet the list is {1}; after a
        // lost fight it is {0, 1, 2}.
        quint32 index = 0;
        for (const TCells& asked : TableRows(u"MasterRoadCondition"_s)) {
            if (asked[u"Battle"_s].toUInt() != battle) continue;
            // An empty cell sets no limit, so a row may ask for turns, for fallen heroes or for
            // both.
            const QString turns = asked[u"Turns"_s], fallen = asked[u"Fallen"_s];
            const bool met = (turns.isEmpty() || trial.Turns <= turns.toInt()) &&
                             (fallen.isEmpty() || trial.Fallen <= fallen.toInt());
            if (!trial.Won || !met) Conditions += index;
            ++index;
        }
    }
    void Fields(FieldVisitor& v) { v("Battle", Battle)("Conditions", As<Counted<qint16>>(Conditions)); }
};

constexpr Text Mottoes[] = {u"A paciência vence.", u"Treino é o melhor amuleto.", u"Primeiro o chá, depois a luta.",
                            u"Quem ri por último estava atento.", u"Nenhum degrau se pula."};

TMasterRoadTemple Temple(Player& player) {
    TMasterRoadTemple temple;
    // The motto is picked by the number of entries before this one, so the sixth rival has 5 % 5 =
    // 0 and starts the mottoes again.
    for (const TRivalPlayer& rival : RivalPlayers(player).first(SERVED - 1))
        temple.Players += {rival.Name, rival.ServerID, rival.Level,
                           rival.Hero, rival.Power,    Mottoes[size_t(temple.Players.size()) % std::size(Mottoes)]};
    for (auto& [account, other] : World::Here().Players()) // those who play here, and have something to say
        if (const QString words = TRoad::Of(other).Manifesto; &other != &player && !words.isEmpty())
            temple.Players += {other.Character.NickName, 1,    other.Level(), other.Heros[0].Hero.Identifier,
                               other.FightingPower(),    words};
    // Taken before the player is appended, so it is the zero-based place of his own entry, which
    // comes last. With nine rivals and nobody else it is 9.
    temple.TempleIndex = qint32(temple.Players.size());
    temple.Manifesto = TRoad::Of(player).Manifesto;
    temple.Players +=
        {player.Character.NickName, 1, player.Level(), player.Heros[0].Hero.Identifier, player.FightingPower(),
         temple.Manifesto};
    return temple;
}

// A refused fight costs no try, because the level and the tries left are checked before the count
// goes down. A lost fight does cost one.
qint32 FightMaster(Player& player, quint32 identifier) {
    TMasterRoadInfo::TBattle& battle = TRoad::Of(player).Battle(identifier);
    const auto row = TableCells(u"MasterRoadBattle"_s)[identifier];
    if (player.Level() < row[u"needLevel"_s].toUInt()) throw Refusal{Refusal::LevelTooLow};
    if (battle.LimitCount < 1) throw Refusal{Refusal::NoMoreToday};
    --battle.LimitCount;
    // Shared by all players and raised for each fight, so a repeated battle doesn't run on the
    // seed of the one before.
    static quint32 seed = 0;
    // The level asked of the player is also the level the army is set to.
    const auto fight =
        FightBattle(TeamOf(player), ArmyAtLevel(row[u"armyid"_s].toUInt(), row[u"needLevel"_s].toUInt()), ++seed);
    const TMissed missed(identifier, TrialOf(*fight));
    // The win must be checked by itself: a lost battle without conditions has an empty list too.
    const bool passed = BattleWon(*fight) && missed.Conditions.isEmpty();
    // A failed try leaves the status alone, so an award opened earlier still waits.
    if (passed) battle.Status = MASTERROAD_Open;
    player.Send(PACKETID_SC_Battle_StartReportDataReq, TBattleReportPacket{BattleReport(*fight)});
    player.Send(PACKETID_SC_SingleBattleResult, TBattleResultPacket{0, qint8(passed)}, missed); // names them
    return battle.Status;
}

void TakeAward(Player& player, quint32 identifier) {
    TRoad& road = TRoad::Of(player);
    TMasterRoadInfo::TBattle& battle = road.Battle(identifier);
    if (battle.Status != MASTERROAD_Open) throw Refusal{Refusal::Failed};
    // Set before the reward is given, so a second request finds the battle no longer open and is
    // refused.
    battle.Status = MASTERROAD_Geted;
    const auto row = TableCells(u"MasterRoadBattle"_s)[identifier];
    player.Reward(RewardsOf(row[u"award"_s], {}));
    Score(road, road.VenueOf(identifier), row[u"achievementReward"_s].toInt());
}

void WearMedal(Player& player, quint32 identifier) {
    TMasterRoadInfo::TVenue& venue = TRoad::Find(TRoad::Of(player).Venues, identifier);
    if (venue.Status != MASTERROAD_Open) throw Refusal{Refusal::Failed};
    venue.Status = MASTERROAD_Geted;
    // Comes after the status change, since the bonus handler counts only venues at
    // MASTERROAD_Geted.
    player.WorkOut();
}

qint32 Trade(Player& player, quint32 identifier) { // how many are left
    TRoad& road = TRoad::Of(player);
    TMasterRoadInfo::TMall& offer = TRoad::Find(road.Mall, identifier);
    const auto row = TableCells(u"MasterRoadMall"_s)[identifier];
    const auto needed = EntriesOf(row[u"venueCondition"_s]), item = EntriesOf(row[u"itemid"_s]);
    const qint32 price = row[u"consume"_s].toInt();
    // All refusals come before the first change, so a refused trade takes no points and no stock.
    // The row is checked before needed and item are indexed.
    if (row.isEmpty() || offer.LimitCount < 1) throw Refusal{Refusal::NoMoreToday};
    if (road.MyScore < price) throw Refusal{Refusal::NoPoints};
    // A venue number of 0 means no condition. Otherwise the points earned in that venue count, not
    // the ones left to spend.
    if (needed[0].ToUInt() && TRoad::Find(road.Venues, needed[0].ToUInt()).CurPoint < needed[1].ToInt())
        throw Refusal{Refusal::Failed};
    road.MyScore -= price;
    player.Give(item[0].ToUInt(), item[1].ToUInt());
    return --offer.LimitCount;
}
} // namespace

void AnswersMasterRoad(GameAnswers& answers) {
    // The hero isn't looked at, so a worn medal adds its bonuses to whichever hero is being worked
    // out.
    Player::Strengthen(u"MasterRoad"_s, [](Player& player, const THeroRecordPacket&, Player::TValues& values) {
        for (const auto& venue : TRoad::Of(player).Venues)
            if (venue.Status == MASTERROAD_Geted)
                Player::AddBonuses(values, TableCells(u"MasterRoadVenue"_s)[venue.Id][u"addAttribute"_s]);
    });
    answers.Enter([](GamePlayer& connection) { // the town shows his medals
        for (const auto& venue : TRoad::Of(Player::Of(connection)).Venues)
            if (venue.Status == MASTERROAD_Geted)
                connection.Send(MasterRoadCommon.Answers, 0,
                                TMasterRoadReply{.Type = REQ_TYPE_ACTIVE_BADGE, .Identify = quint32(venue.Id)});
    });
    // Goes through Info rather than reading MyScore directly, so that events finished meanwhile
    // are already in the number.
    answers.Answer(PACKETID_C2S_DaShiDianShu, [](GamePlayer& player) {
        player.Send(PACKETID_S2C_DaShiDianShu, quint32(Info(Player::Of(player)).MyScore), 1);
    });
    On(answers, MasterRoadInfo, Info);
    On(answers, MasterRoadTemple, Temple);
    On(answers, MasterRoadCommon, [](Player& player, const TMasterRoadRequest& request) {
        TMasterRoadReply reply{.Type = request.Type, .Identify = request.Values.value(0)};
        switch (request.Type) {
        case REQ_TYPE_FIGHT:
            // This is the state of the award, not the outcome of the fight, which FightMaster
            // sends on its own.
            reply.Status = FightMaster(player, reply.Identify);
            break;
        case REQ_TYPE_BUY_FIGHT_COUNT: {
            TMasterRoadInfo::TBattle& battle = TRoad::Of(player).Battle(reply.Identify);
            // The current price is paid before it rises. Extra tries cost 10, 15, 20 and so on
            // until NewDay, and the reply already names the next price.
            player.Pay(BASEINFOINDEX_Gold, quint64(battle.Price));
            reply.LimitCount = ++battle.LimitCount;
            reply.Price = battle.Price += PRICE_More;
            break;
        }
        case REQ_TYPE_GET_FIGHT_AWARD:
            TakeAward(player, reply.Identify);
            break;
        case REQ_TYPE_ACTIVE_BADGE:
            WearMedal(player, reply.Identify);
            break;
        case REQ_TYPE_EXCHANGE_ITEM:
            reply.LimitCount = Trade(player, reply.Identify);
            reply.MyScore = TRoad::Of(player).MyScore;
            reply.Experience = player.Heros[0].Hero.Experience;
            break;
        default:
            // Every other request type ends here and stores its words. Empty words take him out of
            // the temple that others see.
            TRoad::Of(player).Manifesto = request.Words;
        }
        return reply;
    });
}
