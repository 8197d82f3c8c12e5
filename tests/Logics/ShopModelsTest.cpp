/*
 * Checks the models behind the mall and the lottery: which offers are on sale at a given time, how
 * they are sorted and sold out, and how prizes, exchange goods and news are read and found. The
 * mall builds its lists in Initilization from the offers in the table, the current server time and
 * the opening time of the server, so all of these have to be set before it runs. The lottery is
 * filled from packets, which are rewound before reading.
 */
#include "Foundation/Timing/TTimingCore.h"
#include "Game.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/NewMall/NewMallData.h"
#include "Logics/Streamization/Lottery/TUnstreamizerLottery.h"
#include "Logics/TLogicsCore.h"
#include "Rows.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {
struct ShopModelsTest : Game {
    NewMallData Mall;
    static TNewMall* Offer(quint32 id, qint32 type, const QList<Value>& limit = {}) {
        auto* offer = AddRow<TNewMall>(id);
        offer->Type = type;
        // Sorting by this field turns the order of the identifiers around, which makes a sort
        // visible.
        offer->Sort = -qint32(id);
        offer->Itemid = qint32(id * 100);
        offer->BuyLimitArr = limit;
        return offer;
    }
    QList<qint32> Offers(qint32 type) {
        QList<qint32> offers;
        for (const auto& cell : Mall.vc(type)) offers.append(cell->NewMall().Identifier());
        return offers;
    }
};

TEST_F(ShopModelsTest, TheMallSellsForSomeTime) {
    Mall.OpenSeverTime = 1000;
    const qint64 march3 = Calendar::Of(2024, 3, 3, 12).Seconds();
    // Type 0 has no limit in time. Type 1 counts days from the server's opening, where day 1
    // starts at 1000: [1] to [8] lasts until 1000 + 7 * 86400, that second included. Type 2 names
    // calendar dates.
    struct {
        qint32 DisplayType;
        const char* Span;
        qint64 Now;
        bool OnSale;
    } const cases[] = {
        {0, "[]", 1000, true},
        {1, "[[1],[8]]", 1000, true},
        {1, "[[1],[8]]", 1000 + 7 * 86400, true},
        {1, "[[1],[8]]", 1001 + 7 * 86400, false},
        {1, "[[2],[8]]", 1000, false},
        {1, "[[1],[8]]", 999, false}, // the clock is wrong
        {2, "[[2024,3,1],[2024,3,4]]", march3, true},
        {2, "[[2024,3,1],[2024,3,3]]", march3, false}, // the last day is excluded
        {2, "[[2024,3,4],[2024,3,8]]", march3, false},
        {2, "[[2024,2,25],[2024,3,5]]", march3, true}, // over the end of a month
        {2, "[[2023,12,25],[2024,4,1]]", march3, true},
    };
    auto* offer = Offer(1, 2);
    for (const auto& [type, span, now, onSale] : cases) {
        offer->DisplayType = type;
        offer->DisplayValueArray = Value::FromJson(QByteArray(span)).AsList();
        STimingCore->SetServerTime(quint32(now));
        // The mall is used for every case, so the offers of the case before have to go first.
        Mall.ClearVector();
        Mall.Initilization();
        // The only offer is there or not, so the size equals the flag as 1 or 0.
        EXPECT_EQ(Offers(2).size(), onSale) << span << " at " << now;
    }
}

TEST_F(ShopModelsTest, TheMallHasTabsAndASide) {
    Offer(1, 1);
    Offer(2, 1, {1, 1});
    Offer(3, 7);
    Offer(6, 6);
    Offer(8, 8);
    Mall.Initilization();
    EXPECT_THAT(Offers(1), ElementsAre(1, 2));
    // An offer of type 6 isn't listed by Initilization, only once SetValueById names it. The
    // unknown 99 is passed over.
    EXPECT_THAT(Offers(6), IsEmpty());
    Mall.SetValueById(6, 1);
    Mall.SetValueById(99, 1);
    Mall.SetValueById(8, 1);
    EXPECT_THAT(Offers(6), ElementsAre(6));
    EXPECT_EQ(Mall.getArrByType(6), &Mall.vc(7));
    // Type 8 has no list of its own, even after its offer got a value.
    EXPECT_EQ(Mall.getArrByType(8), nullptr);
    Mall.UpdateSortOne();
    EXPECT_THAT(Offers(1), ElementsAre(2, 1));

    // Only offer 2 has a limit, of 1, and none of it is bought yet. Offer 1 has no limit and
    // doesn't count.
    EXPECT_EQ(Mall.GetSurplusByType(1), 1);
    FindRow<TNewMall>(2)->LimitDisplay = 1;
    Mall.SetCountById(2, 1); // is shown as sold out
    EXPECT_EQ(Mall.GetSurplusByType(1), 0);
    EXPECT_FALSE(Mall.vc(1)[0]->CurGoodsIsShow());
    FindRow<TNewMall>(2)->LimitDisplay = 0;
    Mall.SetCountById(2, 1); // vanishes
    EXPECT_THAT(Offers(1), ElementsAre(1));
    Mall.DeleteByNewMall(*Mall.vc(6)[0]);
    EXPECT_THAT(Offers(6), IsEmpty());
    // The lookup goes by Itemid, so 300 finds offer 3, and the second argument becomes its bought
    // count. No offer has 301.
    EXPECT_EQ(NewMallData::GetNewMallDateByPaream(300, 4)->CurGoodsBuyCount, 4);
    EXPECT_FALSE(NewMallData::GetNewMallDateByPaream(301, 4));
}

TEST_F(ShopModelsTest, PrizesOfTheLottery) {
    for (const quint32 id : {501, 502}) AddRow<TArticle>(id, "{}");
    TLottery& lottery = *SLogicsCore->Lottery();
    ByteBuffer prizes;
    // Both prizes have the identifier 5 and differ in their lottery. The second number is the
    // place counted from 1, so places 3 and 1 are found below as indexes 2 and 0.
    Counted<quint16>::Write(prizes, QList<TLotteryItemPacket>{{5, 3, 1, 2, 501, 9}, {5, 1, 2, 2, 502, 1}});
    prizes.SetPosition(0);
    TUnstreamizerLotteryItem().Unstreamize(prizes, lottery.LotteryItems);
    // The unknown 99 is left out of the answer, and the repeated 5 is answered twice.
    EXPECT_THAT(lottery.getItemsIndexByIdentifies(TLottery::TYPE_GOLD_OUTSIDE, {5, 99, 5}), ElementsAre(2, 2));
    EXPECT_EQ(lottery.getItemIndexByIdentify(TLottery::TYPE_GOLD_INSIDE, 5), 0);
    EXPECT_EQ(lottery.getItemIndexByIdentify(TLottery::TYPE_FREE_INSIDE, 5), -1);
    EXPECT_EQ(lottery.getInventoryByIdentify(TLottery::TYPE_LOTTERY, 5)->Quantity, 9u);

    ByteBuffer shop;
    Counted<quint16>::Write(shop, QList<TLotteryExchangePacket>{{7, 502, 3, 40}});
    shop.SetPosition(0);
    TUnstreamizerExchangeItem().Unstreamize(shop, lottery.ExchangeItems);
    EXPECT_EQ(lottery.getCostPointByIdentify(7), 40);
    EXPECT_EQ(lottery.getCostPointByIdentify(8), 0);
    EXPECT_EQ(lottery.getInventoryByIdentify(TLottery::TYPE_EXCHANGE, 7)->IDTemplate, 502u);
    // Prizes and exchange goods are searched apart: 5 exists only as a prize.
    EXPECT_FALSE(lottery.getInventoryByIdentify(TLottery::TYPE_EXCHANGE, 5));
}

TEST_F(ShopModelsTest, NewsOfTheLottery) {
    TLottery sent, lottery;
    sent.FiftyPrice = 450;
    sent.ActivityName = u"Sorte"_s;
    sent.HeroList = {11, 12};
    ByteBuffer packet;
    WriteFields(packet, sent);
    // The news follow the lottery's own fields as a counted list.
    Counted<quint16>::Write(packet, QList<TLotteryNewsPacket>{{1, 5, u"Ana"_s, 0, 8}});
    packet.SetPosition(0);
    TUnstreamizerLottery().Unstreamize(packet, lottery);
    EXPECT_EQ(lottery.FiftyPrice, 450);
    EXPECT_EQ(lottery.ActivityName.Text(), u"Sorte"_s);
    EXPECT_THAT(lottery.HeroList, ElementsAre(11, 12));
    // One piece of news came with the packet, so this adds one more than fits, and the list has to
    // drop one to keep its size.
    for (int i = 0; i < TLottery::CAPACITY_News; ++i) lottery.AddNews({2, 6, u"Rui"_s});
    EXPECT_EQ(lottery.LotteryNews.size(), TLottery::CAPACITY_News);
    EXPECT_EQ(lottery.LotteryNews.first()->PlayerNick, u"Rui"_s);
}
} // namespace
