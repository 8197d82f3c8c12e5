/*
 * Runs an event in which a player bursts balloons for prizes, hearts and magpies. Hearts build a
 * bridge whose box can be taken once it is complete, and magpies are both the score of the ranking
 * and the money of the shop. TFeast holds all of this for each player. Buy draws and books a
 * balloon, and TellBridge must follow it to open the box. At the end of the event EndEvening pays
 * for the place and an untaken box, then starts a fresh feast with the old magpies.
 */
#include "Logics/Exercise/SeventhEvening/TSeventhEvening.h"
#include "Platform/Random.h"
#include "Processors/Game/Lobby/Events/SeventhEvening/SeventhEveningPackets.h"
#include "devserver/EventWeeks.h"
#include "devserver/GiftGold.h"
#include "devserver/GoldEvents.h"
#include "devserver/Ladders.h"
#include "devserver/Titles.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

using namespace CONST_NETWORK;

namespace {
constexpr qint32 FREE_Day = 3, HEARTS_Bridge = 300, HEARTS_Others = 40; // that the others bring in a day
constexpr quint32 ITEM_Hearts = 14100064, ITEM_Free = 14100063, ITEM_Bridge = 14100004; // the great prizes
constexpr quint32 HERO_Shown = 11100102, ITEM_Hero = 14100044;                          // in the shop

constexpr qsizetype LINES_Log = 30;

struct TGoods {
    quint32 Article, Quantity;
    qint32 Cost, Limit; // magpies, and how many times
};
// The position is the identity: the game is told index + 1, and Exchanged counts by index. Another
// order, or an entry put in between, would give the counts already kept to other goods.
constexpr TGoods SHOP[] = {{14100061, 10, 10, 20}, {14100062, 10, 25, 10}, {14100063, 10, 60, 10}, {14100006, 1, 30, 5},
                           {14110003, 1, 80, 3},   {14100004, 1, 200, 1},  {ITEM_Hero, 1, 400, 1}};

struct TFeast {
    // The bridge starts with what the others would have built since Monday: on a Wednesday 3 * 40
    // = 120. Points and Magpie grow together, but only Magpie is spent, so shopping costs no place
    // in the ranking.
    qint32 Free = FREE_Day, Hearts = 0, Bridge = HEARTS_Others * Today().dayOfWeek(), Points = 0, Magpie = 0;
    qint32 Day = Today().dayOfWeek(); // until which the others have built
    // Goes from CANNOTGET to CANGET when the bridge is complete, and to GETED when the box is
    // taken.
    qint32 Box = TBaseActivity::STATUS_CANNOTGET;
    bool FoundHearts = false, FoundFree = false; // he has a great prize
    QList<qint32> Exchanged;                     // how many times, for each of SHOP
    QList<TSeventhEveningFound> Log;             // the last one first
    void NewDay() {
        Free = FREE_Day;
        // Only a box that was taken makes room for a new bridge. One still waiting keeps its full
        // bridge.
        if (Box == TBaseActivity::STATUS_GETED) { // a new bridge
            Box = TBaseActivity::STATUS_CANNOTGET;
            Bridge = 0;
        }
        // From Monday to Thursday is 4 - 1 = 3 days, which add 120. The exchange stores today at
        // once, so the same days aren't added twice. From Sunday to Monday it is 1 - 7 = -6, which
        // counts as 0.
        const qint32 days = Today().dayOfWeek() - std::exchange(Day, Today().dayOfWeek());
        Bridge = std::min(HEARTS_Bridge, Bridge + HEARTS_Others * std::max(days, 0)); // a new week builds another one
    }
    void Fields(FieldVisitor& v) {
        v("Free", Free)("Hearts", Hearts)("Bridge", Bridge)("Points", Points)("Magpie", Magpie)("Box", Box)("Day", Day);
        v("FoundHearts", FoundHearts)("FoundFree", FoundFree)("Exchanged", Exchanged)("Log", Log);
    }
    static TFeast& Of(Player& player) { return player.State<TFeast>(u"SeventhEvening"_s); }
};

Ref<TSeventhEveningBallon> Ballon(qint32 identify, qint32 price, qint32 hearts, const TInventories& items) {
    const auto ballon = Create<TSeventhEveningBallon>();
    ballon->Identify = identify;
    ballon->Price = price;
    // Hearts and magpies share one range, from the given number to three times as many: 5 stands
    // for 5 to 15.
    ballon->MinHeart = ballon->MinMagpie = hearts;
    ballon->MaxHeart = ballon->MaxMagpie = 3 * hearts;
    ballon->Inventories = items;
    return ballon;
}
// Buy finds a balloon by its place, so Identify must stay index + 1. The price 0 marks the one
// that uses up the free tries of the day.
QList<Ref<TSeventhEveningBallon>> Ballons() {
    return {Ballon(1, 0, 2, Goods({{14100061, 2}, {14100001, 1}, {14100002, 1}, {ITEM_Free, 1}})),
            Ballon(2, 10, 5, Goods({{14100061, 5}, {14100062, 2}, {14100006, 1}})),
            Ballon(3, 30, 15, Goods({{14100062, 5}, {14100063, 2}, {14110003, 1}})),
            Ballon(4, 100, 50, Goods({{14100063, 5}, {14110005, 1}, {ITEM_Hearts, 3}}))};
}
// The upper end of bounded is left out, so one is added to make most possible.
qint32 Between(qint32 least, qint32 most) { return Random::Source().bounded(least, most + 1); }

// Who has found a great prize, the last one first.
QStringList Finders(const Player& player, bool own, qsizetype first) {
    QStringList names;
    if (own) names += player.Character.NickName;
    // The two lists start at different rivals, so that they don't show the same names.
    for (const auto& rival : RivalPlayers(player).mid(first, 2)) names += rival.Name;
    return names;
}

void SendFeast(GamePlayer& connection, bool withRewards) {
    Player& player = Player::Of(connection);
    const TFeast& his = TFeast::Of(player);
    const auto feast = Create<TSeventhEvening>();
    feast->Identify = 1;
    feast->BeginTime = qint32(EventWeek().Begin);
    feast->EndTime = qint32(EventWeek().End);
    feast->ActivityName = u"Noite das pegas"_s;
    feast->ActivityDesc = u"Uma vez por ano as pegas fazem uma ponte no céu. Estoure balões: os corações constroem a "
                          "ponte, e com as pegas você troca prêmios."_s;
    feast->PerHeartScore = his.Hearts;
    feast->TotalHeartScore = his.Bridge;
    feast->MaxTotalHeartScore = HEARTS_Bridge;
    feast->SeventhEveningRewardStatus = his.Box;
    feast->FreeCount = his.Free;
    feast->FreeMaxCount = FREE_Day;
    feast->HeartRewardNameNew = Finders(player, his.FoundHearts, 2);
    feast->FreeHeartRewardNameNew = Finders(player, his.FoundFree, 7);
    feast->RankPoint = his.Points;
    feast->Hero->Type = TBaseBox::TYPE_IS_HERO;
    feast->Hero->Identify = HERO_Shown;
    feast->BallonList.clear();
    // The prizes are sent only on request. Without them the list of balloons stays empty, as
    // cleared above.
    if (withRewards) {
        feast->HeartReward = Goods({{ITEM_Hearts, 3}});
        feast->FreeHeartReward = Goods({{ITEM_Free, 1}});
        feast->SeventhEveningBox = Goods({{ITEM_Bridge, 1}});
        feast->BallonList = Ballons();
    }
    connection.Send(PACKETID_SC_SeventhEvening_LoadInfoRet, 0, *feast);
}

TSeventhEveningBought Buy(Player& player, qint32 identify) {
    const auto ballons = Ballons();
    if (identify < 1 || identify > ballons.size()) throw Refusal{Refusal::Failed};
    const TSeventhEveningBallon& ballon = *ballons[identify - 1];
    TFeast& feast = TFeast::Of(player);
    // Refused before anything is paid, drawn or counted.
    if (ballon.Price == 0 && feast.Free == 0) throw Refusal{Refusal::NoMoreToday};
    PayWithGifts(player, quint32(ballon.Price));
    if (ballon.Price == 0) --feast.Free;

    // Each entry is equally likely, whatever its quantity: in the first balloon each of the four
    // comes up once in four times.
    const auto item = ballon.Inventories.At(Between(0, ballon.Inventories.Count() - 1));
    player.Give(item->IDTemplate, item->Quantity);
    feast.Log.prepend({item->IDTemplate, item->Quantity, qint32(Now())});
    feast.Log = feast.Log.mid(0, LINES_Log);
    feast.FoundHearts |= item->IDTemplate == ITEM_Hearts;
    // Dearer balloons hold this item, too, so the price has to be looked at: it is the great prize
    // only in the free one.
    feast.FoundFree |= item->IDTemplate == ITEM_Free && ballon.Price == 0;
    // Drawn separately, so a balloon may bring many hearts and few magpies.
    const qint32 hearts = Between(ballon.MinHeart, ballon.MaxHeart);
    const qint32 magpies = Between(ballon.MinMagpie, ballon.MaxMagpie);
    feast.Hearts += hearts;
    feast.Points += magpies;
    feast.Magpie += magpies;
    // The bridge stops at its full length, while Hearts above goes on counting.
    feast.Bridge = std::min(HEARTS_Bridge, feast.Bridge + hearts);
    return {quint32(magpies), quint32(hearts), item->IDTemplate, item->Quantity};
}

// The bridge has grown.
void TellBridge(Player& player) {
    TFeast& feast = TFeast::Of(player);
    player.Send(PACKETID_SC_SeventhEvening_ChangeScoreRet, 0, feast.Bridge);
    // Runs after each balloon and each day, so the status has to be checked as well: the box opens
    // once for a bridge, and a taken one doesn't open again.
    if (feast.Bridge < HEARTS_Bridge || feast.Box != TBaseActivity::STATUS_CANNOTGET) return;
    feast.Box = TBaseActivity::STATUS_CANGET;
    player.Send(PACKETID_SC_SeventhEvening_ChangeStatusRet);
}

// --- What else one can look at

void SendShop(GamePlayer& connection, quint32 withItems) {
    const TFeast& feast = TFeast::Of(Player::Of(connection));
    TSeventhEveningShop shop{.WithItems = withItems != 0, .Magpie = feast.Magpie, .Count = quint16(std::size(SHOP))};
    // Items and Entries are filled in step and belong together by position.
    for (qint32 i = 0; const TGoods& goods : SHOP) {
        shop.Items.Add(Goods({{goods.Article, goods.Quantity}}).At(0));
        const auto entry = Create<TExchangeItem>();
        entry->CostPoint = goods.Cost;
        entry->LimitCount = goods.Limit;
        // The list may still be empty before the first trade, and value gives 0 then. It has to be
        // read before i moves on, as Identify is one higher than the index.
        entry->BuyCount = feast.Exchanged.value(i);
        entry->Identify = ++i;
        shop.Entries += entry;
    }
    connection.Send(PACKETID_SC_SeventhEvening_LoadExchangeRet, 0, shop);
}

void Trade(Player& player, qint32 identify) {
    TFeast& feast = TFeast::Of(player);
    if (identify < 1 || identify > qint32(std::size(SHOP))) throw Refusal{Refusal::Failed};
    const auto& goods = SHOP[identify - 1];
    // Brings a list that is empty or too short to the length of the shop. The new places hold 0.
    feast.Exchanged.resize(std::size(SHOP));
    // The counts aren't touched by NewDay: they last until EndEvening starts a new feast.
    if (feast.Exchanged[identify - 1] >= goods.Limit) throw Refusal{Refusal::NoMoreToday};
    if (feast.Magpie < goods.Cost) throw Refusal{Refusal::NoPoints};
    feast.Magpie -= goods.Cost;
    ++feast.Exchanged[identify - 1];
    player.Give(goods.Article, goods.Quantity);
}

TSeventhEveningRanking Ranking(Player& player) {
    TSeventhEveningRanking ranking;
    const auto add = [&](const QString& name, const QString& server, qint32 score) {
        const auto line = Create<TConsumeRankInfo>();
        line->UserName = name;
        line->ServerName = server;
        line->Score = score;
        ranking.Players += line;
    };
    add(player.Character.NickName, u"Vale"_s, TFeast::Of(player).Points);
    // The scores of the rivals fall by a fifth each time, rounded down: 1000, 800, 640, 512, 409.
    for (qint32 score = 1'000; const auto& rival : RivalPlayers(player).mid(0, 14)) {
        add(rival.Name, rival.Server, score);
        score = score * 4 / 5;
    }
    // The sort is stable and the player was added first, so he stands before a rival with the same
    // score. With 800 points he is second.
    std::ranges::stable_sort(ranking.Players, std::greater(), [](const auto& line) { return line->Score; });
    for (qint32 i = 0; const auto& line : ranking.Players) line->Rank = ++i;
    // Each is a first and a last place, a title and an item. Below the tenth place there is
    // nothing.
    ranking.Gifts = {{1, 1, 121, 14100004}, {2, 3, 122, 14110005}, {4, 10, 123, 14110003}};
    return ranking;
}

// His place pays, and so does a bridge that he has built. His magpies stay with him.
void EndEvening(Player& player) {
    TFeast& feast = TFeast::Of(player);
    // The ranking reads his points, so it has to be made before the feast is replaced below.
    const auto ranking = Ranking(player);
    const auto own = std::ranges::find(ranking.Players, player.Character.NickName, &TConsumeRankInfo::UserName);
    TEventRanking place;
    place.PerRank = quint32((*own)->Rank);
    place.PerScore = quint32(feast.Points);
    QList<TEventItem> items;
    for (const auto& gift : ranking.Gifts) {
        // Without any points he still has a place in the list, but it pays nothing.
        if (feast.Points == 0 || (*own)->Rank < gift.Min || (*own)->Rank > gift.Max) continue;
        items += {gift.Item, 1};
        GivenTitles::Of(player).Until[gift.TitleID] = EventWeek().End;
    }
    // A box already taken has paid, so only a waiting one is sent.
    if (feast.Box == TBaseActivity::STATUS_CANGET) items += {ITEM_Bridge, 1};
    // Everything not named goes back to its default: the free tries, the limits of the shop, the
    // log, and a bridge that suits today's weekday.
    feast = {.Magpie = feast.Magpie};
    SendPrizes(player, u"Noite das pegas"_s, place, items);
}
} // namespace

void AnswersSeventhEvening(GameAnswers& answers) {
    EachWeek(
        answers, u"SeventhEvening"_s,
        [](Player& player, quint32 end) { player.Send(PACKETID_SC_SeventhEvening_OpenActivityRet, quint8(1), end); },
        EndEvening);
    Player::EachDay(u"SeventhEvening"_s, [](Player& player, qint32) { TellBridge(player); });
    // A box that opened earlier is announced again each time he enters, since TellBridge announces
    // it just once.
    answers.Enter([](GamePlayer& player) {
        if (TFeast::Of(Player::Of(player)).Box == TBaseActivity::STATUS_CANGET)
            player.Send(PACKETID_SC_SeventhEvening_ChangeStatusRet);
    });
    answers.Answer<quint32>(PACKETID_CS_SeventhEvening_LoadInfoReq, SendFeast);
    answers.Answer<quint32>(PACKETID_CS_SeventhEvening_LoadExchangeReq, SendShop);
    On(answers, SeventhEveningLoadRank, [](Player& player, qint32) { return Ranking(player); });
    On(answers, SeventhEveningLoadLog, [](Player& player) { return TSeventhEveningLog{TFeast::Of(player).Log}; });
    On(answers, SeventhEveningExchange, Trade);
    On(answers, SeventhEveningBuy, [](Player& player, qint32 identify) {
        const auto bought = Buy(player, identify);
        // After Buy, which has changed the bridge, and before the return, whose value is the
        // answer.
        TellBridge(player);
        return bought;
    });
    On(answers, SeventhEveningTake, [](Player& player) {
        TFeast& feast = TFeast::Of(player);
        if (feast.Box != TBaseActivity::STATUS_CANGET) throw Refusal{Refusal::Failed};
        // With this status the next NewDay begins a new bridge, and a second request is refused.
        feast.Box = TBaseActivity::STATUS_GETED;
        player.Give(ITEM_Bridge);
    });
}
