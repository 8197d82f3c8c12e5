/*
 * Runs a wheel that turns for gold bought in a day, a weekly Christmas feast of socks and boxes,
 * and Santa's gift beside them. TFeast holds what one player has done in them. The wheel works
 * from its own daily sum, fed by the callback for bought gold, while socks and boxes are worked
 * out on request from the week's gold minus those already opened. Opening them raises the score,
 * and when the week ends EndChristmas works out the prizes for rank and leftovers before the
 * counters go back to zero.
 */
#include "Processors/Game/Lobby/Events/FeastEvents/FeastPackets.h"
#include "devserver/EventWeeks.h"
#include "devserver/GoldEvents.h"
#include "devserver/Letters.h"
#include "devserver/game/On.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 GIFT_Santa = 14100063;
constexpr quint32 SCORE_First = 900;              // of the one who leads
constexpr quint32 GOLD_Sock = 50, GOLD_Box = 100; // spent, bought
constexpr quint32 ARTICLE_Sock = 14100061, ARTICLE_Box = 14100062, COUNT_Each = 2;

// A turn of the wheel for each level of gold that he buys in a day: {status, gold, what can be won}.
const QList<TDayRechargeGift::TBox> TURNS{
    {1, 100, {{14100061, 5}}}, {1, 500, {{14100062, 5}}}, {1, 1000, {{14100063, 5}}}};

struct TFeast {
    quint32 Bought = 0; // gold, today
    QSet<qint32> Turned;
    QList<TEventItem> Missed;     // by the wheel, on the days before: turns that he hadn't taken
    quint32 Socks = 0, Boxes = 0; // opened at this feast
    bool SantaSeen = false;
    // What still waits is moved to Missed first, because Waits reads Bought and Turned, which are
    // cleared right after. With 600 bought and the turn at 100 taken, the items of the turn at 500
    // are kept.
    void NewDay() {
        for (const auto& turn : TURNS)
            if (Waits(turn)) Missed += turn.Items;
        Bought = 0;
        Turned.clear();
    }
    void Fields(FieldVisitor& v) {
        v("Bought", Bought)("Turned", Turned)("Socks", Socks)("Boxes", Boxes)("SantaSeen", SantaSeen);
        v("Missed", Missed);
    }
    bool Waits(const TDayRechargeGift::TBox& turn) const {
        return quint32(turn.Level) <= Bought && !Turned.contains(turn.Level);
    }
    static TFeast& Of(Player& player) { return player.State<TFeast>(u"Feasts"_s); }
};

// Copies the fixed turns and fills in this player's status: -1 for taken, 0 for waiting, 1 for not
// reached yet. With 600 bought and the first turn taken, the three read -1, 0 and 1.
TDayRechargeGift Wheel(Player& player) {
    const TFeast& feast = TFeast::Of(player);
    TDayRechargeGift wheel;
    wheel.BeginTime = EventWeek().Begin;
    wheel.EndTime = EventWeek().End;
    wheel.BoxList = TURNS;
    for (auto& box : wheel.BoxList) box.Status = feast.Turned.contains(box.Level) ? -1 : feast.Waits(box) ? 0 : 1;
    return wheel;
}

TDayRechargeAward Turn(Player& player, qint32 level) {
    const auto boxes = Wheel(player).BoxList;
    const auto box = std::ranges::find(boxes, level, &TDayRechargeGift::TBox::Level);
    // A level that isn't on the wheel, one already turned and one not yet reached all end here.
    if (box == boxes.end() || box->Status != 0) throw Refusal{Refusal::Failed};
    // Marked before the item is given, so that asking again for this level finds status -1.
    TFeast::Of(player).Turned += level;
    const TEventItem& item = box->Items.first();
    player.Give(item.Item, item.Quantity);
    // The place counts from 1: level 500 is at index 1 and is answered as 2.
    return {qint32(1 + (box - boxes.begin())), {{1, qint32(item.Item), item.Quantity}}}; // where the wheel shows it
}

// Clips at zero, since unsigned numbers would wrap round if more were opened than the gold
// accounts for: 3 and 5 give 0.
quint32 Unopened(quint32 all, quint32 opened) { return all - std::min(all, opened); }
// Gold short of a full step still counts towards the next one: 130 spent make 2 socks, and with 1
// opened there is 1 left.
quint32 SocksOf(Player& player) { return Unopened(GoldOfWeek(player).Spent / GOLD_Sock, TFeast::Of(player).Socks); }
quint32 BoxesOf(Player& player) { return Unopened(GoldOfWeek(player).Bought / GOLD_Box, TFeast::Of(player).Boxes); }

// From, to, items, the points that it requires.
const QList<TEventRankReward> PLACES{{1, 1, {{14100063, 20}, {14100062, 20}}, 500}, {2, 10, {{14100062, 10}}, 100}};
// Looked up apart from PLACES, so a leader with enough points for both gets the items of both.
const QList<TEventRankReward> SPECIAL{{1, 1, {{14100063, 50}}, 1'000}};

// The score comes from what was opened, not from the gold itself: 3 socks and 2 boxes make 70
// points. It is worked out anew on each call and so drops to 0 with the counters.
TEventRanking Ranking(Player& player) {
    const quint32 score = 10 * TFeast::Of(player).Socks + 20 * TFeast::Of(player).Boxes;
    TEventRanking ranking = RankedAmongOthers(player, score, SCORE_First);
    ranking.RankRewardList = PLACES;
    return ranking;
}

void EndChristmas(Player& player) {
    // The ranking and the leftovers have to be read before the counters are cleared below.
    // Afterwards the score would be 0 and opened socks would count as unopened. Leftovers are paid
    // out as articles but add no points.
    const TEventRanking ranking = Ranking(player);
    QList<TEventItem> items; // what is still in socks and boxes, too
    if (const quint32 left = SocksOf(player)) items += {ARTICLE_Sock, COUNT_Each * left};
    if (const quint32 left = BoxesOf(player)) items += {ARTICLE_Box, COUNT_Each * left};
    for (const auto& rewards : {PLACES, SPECIAL})
        if (const auto* reward = ReachedBy(ranking, rewards)) items += reward->Items;
    TFeast& feast = TFeast::Of(player);
    feast.Socks = feast.Boxes = 0;
    // Lets Santa give again at the next feast.
    feast.SantaSeen = false;
    SendPrizes(player, u"Festa do Noel"_s, ranking, items);
}
} // namespace

void AnswersFeastEvents(GameAnswers& answers) {
    EachWeek(
        answers, u"Feasts"_s,
        [](Player& player, quint32 end) {
            player.Send(PACKETID_SC_DayRechargeGift_OpenActive_Ret, 1u, end);
            player.Send(PACKETID_SC_ChristmasDay_OpenActiveRet, 1u, end);
        },
        EndChristmas);
    // Its button glows while a turn waits.
    const auto tellWheel = [](Player& player) { player.Send(PACKETID_SC_DayRechargeGift_Info_Ret, Wheel(player)); };
    // Feeds the wheel's daily sum; the boxes read the week's sum from GoldOfWeek instead.
    WhenGoldIsBought(u"Feasts"_s, [=](Player& player, quint32 gold) {
        TFeast::Of(player).Bought += gold;
        tellWheel(player);
    });
    Player::EachDay(u"Feasts"_s, [=](Player& player, qint32) {
        QList<TRewardPacket> missed;
        // The list is emptied as it is read, so a missed turn goes into one letter and not into
        // the next day's as well.
        for (const TEventItem& item : std::exchange(TFeast::Of(player).Missed, {}))
            missed += {1, item.Item, item.Quantity};
        if (!missed.isEmpty())
            SendLetter(player, u"Mestre da vila"_s, u"Roda do dia"_s,
                       u"Você ainda podia girar a roda. O que ela guardava está nesta carta!"_s, missed);
        tellWheel(player);
    });
    answers.Enter([=](GamePlayer& connection) { tellWheel(Player::Of(connection)); });
    answers.Answer(PACKETID_CS_DayRechargeGift_Info_Req,
                   [=](GamePlayer& connection) { tellWheel(Player::Of(connection)); });
    On(answers, DayRechargeTurn, Turn);

    answers.Answer(PACKETID_CS_ChristmasDay_LoadInfoReq, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        TChristmasDay feast;
        feast.BeginTime = EventWeek().Begin;
        feast.EndTime = EventWeek().End;
        feast.DescListNew = {u"Gaste e compre ouro para ganhar meias e caixas."_s, u"Ouro comprado: %0"_s,
                             u"Ouro gasto: %0"_s, u"Meias abertas: %0"_s};
        feast.SocksNum = qint32(SocksOf(player));
        feast.BoxNum = qint32(BoxesOf(player));
        // These two are sums of the week, unlike TFeast's Bought, which starts anew each day.
        feast.Consume = qint32(GoldOfWeek(player).Spent);
        feast.Recharge = qint32(GoldOfWeek(player).Bought);
        feast.UseSocks = qint32(TFeast::Of(player).Socks);
        feast.Score = qint32(Ranking(player).PerScore);
        connection.Send(PACKETID_SC_ChristmasDay_LoadInfoRet, feast);
    });
    // Counts the sock as opened before giving its two articles, then answers with how many are
    // left after this one.
    On(answers, ChristmasSock, [](Player& player) {
        if (SocksOf(player) == 0) throw Refusal{Refusal::Failed};
        ++TFeast::Of(player).Socks;
        player.Give(ARTICLE_Sock, COUNT_Each);
        return SocksOf(player);
    });
    On(answers, ChristmasBox, [](Player& player) {
        if (BoxesOf(player) == 0) throw Refusal{Refusal::Failed};
        ++TFeast::Of(player).Boxes;
        player.Give(ARTICLE_Box, COUNT_Each);
        return BoxesOf(player);
    });
    answers.Answer(PACKETID_CS_ChristmasDay_LoadRankInfoReq, [](GamePlayer& connection) {
        connection.Send(PACKETID_SC_ChristmasDay_LoadRankInfoRet,
                        TChristmasRanking{Ranking(Player::Of(connection)), SPECIAL});
    });

    answers.Answer(PACKETID_CS_SantaClaus_LoadInfo_Req, [](GamePlayer& connection) {
        const bool seen = TFeast::Of(Player::Of(connection)).SantaSeen;
        connection.Send(PACKETID_SC_SantaClaus_LoadInfo_Ret, 0, 0, GIFT_Santa, seen ? -1 : 1,
                        seen ? u"Ho ho ho! Na semana que vem eu trago outro."_s
                             : u"Ho ho ho! Um presente para você."_s);
    });
    On(answers, SantaClausGift, [](Player& player) {
        // Sets the mark and reads the old one in a single step: the first request finds false and
        // gets the gift, a later one finds true. The mark holds until EndChristmas clears it.
        if (std::exchange(TFeast::Of(player).SantaSeen, true)) throw Refusal{Refusal::NoMoreToday};
        player.Give(GIFT_Santa);
    });
}
