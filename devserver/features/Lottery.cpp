/*
 * Serves a weekly lottery with two rings of prizes, drawn for free or for gold. Both kinds go
 * through Draw, which finds the slot by counting instead of by chance, gives the prize, adds
 * points and records the win; the points then buy goods in the exchange. Counters, goods, log and
 * news sit in one TDrawer per player. Prize works out a prize from type, ring and slot alone, so
 * the list sent to the client and the draws agree without a stored table.
 */
#include "Logics/Lottery/TLottery.h"

#include "Processors/Game/Lobby/Shops/Lottery/LotteryExchanges.h"
#include "devserver/EventWeeks.h"
#include "devserver/Ladders.h"
#include "devserver/Veteran.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_NETWORK;

namespace {
// Indexed by ring - 1: ring 1 has 14 slots, ring 2 has 6.
constexpr qint32 SLOTS[2] = {14, 6};
constexpr qint32 TYPE_Free = 1, TYPE_Gold = 2;
// Both lists share one index, the batch: ten draws cost 9 each and fifty cost 8 each.
constexpr qint32 DRAWS[] = {1, 10, 50}, PRICES[] = {10, 90, 400};
constexpr qint32 POINTS_Draw = 5, COUNT_FreeDraws = 10;
constexpr qint32 COLOR_Shine = 0xFFD24A;

struct TPrizes {
    QList<TLotteryItemPacket> Items;
    template <class V> void Fields(V& v) { v("Items", As<Counted<quint16>>(Items)); }
};
struct TGoods {
    QList<TLotteryExchangePacket> Items;
    template <class V> void Fields(V& v) { v("Items", As<Counted<quint16>>(Items)); }
};
struct TNews {
    QList<TLotteryNewsPacket> Items;
    template <class V> void Fields(V& v) { v("Items", As<Counted<quint16>>(Items)); }
};

// A prize is known by its kind, its ring and its slot; the last slot of each ring is the one that everybody wants.
TLotteryItemPacket Prize(qint32 type, qint32 ring, qint32 slot) {
    // Gold, ring 1, slot 14 is numbered 2000 + 100 + 14 = 2114; slots stay below 100, so numbers
    // can't collide. The amount is slot times type, so slot 3 gives 3 in a free draw and 6 for
    // gold.
    const bool best = slot == SLOTS[ring - 1];
    const quint32 article = best ? 14100063 : quint32(14100061 + slot % 2);
    return {type * 1000 + ring * 100 + slot, slot, ring, type, article, slot * type, best, best ? COLOR_Shine : 0};
}

// The goods belong to the player's state because each entry counts his own purchases.
struct TDrawer {
    qint32 Points = 0, FreeDraws = 0, GoldDraws = 0; // the free ones of today
    QList<TLotteryExchangePacket> Goods{
        {1, 14100061, 5, 50, 0, 0}, {2, 14100062, 5, 100, 2, 0}, {3, 14100063, 1, 500, 1, 0}};
    TNews News;
    QList<TLotteryLogPacket> Own; // what he has won

    explicit TDrawer(const Player& player) {
        if (IsVeteran(player)) Points = 100;
        // The even rivals 6 and 14 get ring 1 and slot 14, prize 2114; 11 is odd and gets ring 2
        // and slot 6, prize 2206. So the news opens with best prizes only.
        for (const quint32 rival : {6, 11, 14}) {
            const auto prize = Prize(TYPE_Gold, 1 + rival % 2, SLOTS[rival % 2]);
            News.Items += {quint32(TLottery::TYPE_LOTTERY), quint32(prize.Identify), RivalName(rival), 0, rival + 1};
        }
    }
    // Points, gold draws and purchases run on from day to day.
    void NewDay() { FreeDraws = 0; }
    void Fields(FieldVisitor& v) {
        v("Points", Points)("FreeDraws", FreeDraws)("GoldDraws", GoldDraws)("Goods", Goods)("News", News);
        v("Own", Own);
    }
    static TDrawer& Of(Player& player) { return player.State<TDrawer>(u"Lottery"_s); }
};

qint32 Draw(Player& player, qint32 type, quint32 ring) {
    TDrawer& drawer = TDrawer::Of(player);
    const auto side = qint32(ring == TLotteryDraw::RING_Outside ? 1 : 2);
    // Free and gold draws are counted apart, but the two rings share each count.
    const qint32 draw = type == TYPE_Free ? ++drawer.FreeDraws : ++drawer.GoldDraws;
    // 5 has no common factor with 14 or 6, so successive draws on one ring visit all its slots
    // before one repeats. Outside, draw 1 gives 8 % 14 + 1 = 9 and draw 2 gives 13 % 14 + 1 = 14,
    // the best slot; inside, draw 4 gives 23 % 6 + 1 = 6.
    const auto prize = Prize(type, side, (draw * 5 + 3) % SLOTS[side - 1] + 1);
    const auto source = quint32(TLottery::TYPE_LOTTERY), identify = quint32(prize.Identify);
    // The type doubles as a factor: 5 points for a free draw, 10 for gold.
    drawer.Points += POINTS_Draw * type;
    player.Give(prize.IDTemplate, quint32(prize.Count));
    drawer.Own += {source, identify, Now()};
    KeepLast(drawer.Own);
    player.Send(PACKETID_SC_Lottery_LotteryLogRet, drawer.Own.last());
    if (prize.IsShine) {
        drawer.News.Items += {source, identify, player.Character.NickName, 0, player.Character.Identifier1};
        player.Send(PACKETID_SC_Lottery_LotteryNewsRet, drawer.News.Items.last());
    }
    return prize.Identify;
}
} // namespace

void AnswersLottery(GameAnswers& answers) {
    EachWeek(
        answers, u"Lottery"_s,
        [](Player& player, quint32 end) {
            player.Send(PACKETID_SC_Lottery_OpenActiveRet, quint8(1), end);
            // Earlier wins go out one by one in the same packet that Draw uses for a new one.
            for (const auto& won : TDrawer::Of(player).Own) player.Send(PACKETID_SC_Lottery_LotteryLogRet, won);
            // The lowest number that Prize makes is 1101, so an entry below 1000 can't belong to a
            // prize.
            TDrawer::Of(player).News.Items.removeIf( // once some named no prize
                [](const auto& news) { return news.Identify < 1'000u * TYPE_Free; });
        },
        [](Player& player) { TDrawer::Of(player) = TDrawer(player); });
    answers.Answer(PACKETID_CS_Lottery_LoadInfoReq, [](GamePlayer& player) {
        const TDrawer& drawer = TDrawer::Of(Player::Of(player));
        TLottery lottery;
        lottery.ActivityName = u"Festa das almas"_s;
        lottery.ActivityDesc =
            u"Todo dia há dez sorteios grátis. Cada sorteio dá pontos, e os com ouro dão o dobro.<br>"_s
            u"Troque os pontos antes do fim da festa."_s;
        lottery.BeginTime = qint32(EventWeek().Begin);
        lottery.EndTime = qint32(EventWeek().End);
        lottery.Point = drawer.Points;
        lottery.FreeExp = drawer.FreeDraws;
        lottery.GoldExp = drawer.GoldDraws;
        lottery.OnePrice = PRICES[0];
        lottery.TenPrice = PRICES[1];
        lottery.FiftyPrice = PRICES[2];
        lottery.HeroList = {12100001, 12100002, 11100102};
        player.Send(PACKETID_SC_Lottery_LoadInfoRet, lottery, drawer.News);
    });
    answers.Answer(PACKETID_CS_Lottery_LoadLotteryItemReq, [](GamePlayer& player) {
        TPrizes prizes;
        // Two types times 14 + 6 slots make 40 entries, numbered as Draw returns them.
        for (const qint32 type : {TYPE_Free, TYPE_Gold})
            for (const qint32 ring : {1, 2})
                for (qint32 slot = 1; slot <= SLOTS[ring - 1]; ++slot) prizes.Items += Prize(type, ring, slot);
        player.Send(PACKETID_SC_Lottery_LoadLotteryItemRet, prizes);
    });
    answers.Answer(PACKETID_CS_Lottery_LoadExchangeItemReq, [](GamePlayer& player) {
        player.Send(PACKETID_SC_Lottery_LoadExchangeItemRet, TGoods{TDrawer::Of(Player::Of(player)).Goods});
    });
    On(answers, LotteryFreeDraw, [](Player& player, quint32 ring) {
        // Draw raises the counter itself, so counts 0 to 9 pass and the eleventh request is
        // refused.
        if (TDrawer::Of(player).FreeDraws >= COUNT_FreeDraws) throw Refusal{Refusal::NoMoreToday};
        return Draw(player, TYPE_Free, ring);
    });
    On(answers, LotteryGoldDraw, [](Player& player, const TLotteryDraw& draw) {
        // A batch above 2 counts as 2, which keeps the index inside both lists: fifty draws for
        // 400.
        const quint32 batch = std::min(draw.Batch, 2u);
        player.Pay(BASEINFOINDEX_Gold, quint64(PRICES[batch]));
        TLotteryWon won;
        for (qint32 i = 0; i < DRAWS[batch]; ++i) won.Prizes += Draw(player, TYPE_Gold, draw.Ring);
        return won;
    });
    On(answers, LotteryExchange, [](Player& player, qint32 identify) {
        TDrawer& drawer = TDrawer::Of(player);
        // The result points into the stored goods, so the purchase counted below lasts. The three
        // checks come before the first change, and a refusal costs nothing.
        const auto item = std::ranges::find(drawer.Goods, identify, &TLotteryExchangePacket::Identify);
        if (item == drawer.Goods.end()) throw Refusal{Refusal::Failed};
        if (drawer.Points < item->CostPoint) throw Refusal{Refusal::NoPoints};
        // A LimitCount of 0 means that there is no limit.
        if (item->LimitCount > 0 && item->BuyCount >= item->LimitCount) throw Refusal{Refusal::NoMoreToday};
        ++item->BuyCount;
        drawer.Points -= item->CostPoint;
        player.Give(item->IDTemplate, item->Count);
    });
}
