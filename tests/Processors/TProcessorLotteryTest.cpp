/*
 * Covers the lottery window in two parts: drawing prizes for gold and exchanging points for goods.
 * The server's lists say which article and how many stand behind a number, and later replies refer
 * to a prize by that number alone. A draw plays for some seconds, during which the window neither
 * closes nor tells the result, so the first test counts frames to look before and after that
 * moment.
 */
#include "Processors/Game/Lobby/Shops/Lottery/TProcessorLottery.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Lottery/TLottery.h"
#include "Logics/TLogicsCore.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TDraw {
    quint32 Ring = 0, Batch = 0;
    void Fields(FieldVisitor& v) { v("Ring", Ring)("Batch", Batch); }
};
struct TProcessorLotteryTest : Lobby {
    TProcessorLotteryTest() { AddTable<TArticle>(u"Article"_s); }
    void Wait(int milliseconds) {
        // Thirty frames make a second, so 4300 ms become 129 frames, 500 become 15 and 2200 become
        // 66.
        for (int i = 0; i < milliseconds * 30 / 1000; ++i) {
            STimingCore->Update();
            Run();
        }
    }
};

TEST_F(TProcessorLotteryTest, PrizesAreToldInBatchesOnceTheDrawHasPlayed) {
    const auto window = Open<TProcessorLottery>(u"-Lottery"_s);
    for (const quint32 id : {PACKETID_CS_Lottery_LoadInfoReq, PACKETID_CS_Lottery_LoadLotteryItemReq,
                             PACKETID_CS_Lottery_LoadExchangeItemReq})
        TheServer.Take(id);
    TheServer.Answer(*window, PACKETID_SC_Lottery_LoadLotteryItemRet, quint16(2),
                     TLotteryItemPacket{7, 3, 1, 2, 14100061, 5}, TLotteryItemPacket{8, 1, 1, 1, 14100062, 1});
    Click("Btn_TabGoldLottery");
    Click("Btn_Outside_1");
    Click("Btn_Outside_1");
    const auto draw = TheServer.Take<TDraw>(PACKETID_CS_Lottery_GoldLotteryReq);
    EXPECT_EQ(draw.Ring, 1u);
    EXPECT_EQ(draw.Batch, 1u);
    EXPECT_TRUE(TheServer.Silent()) << "one draw at a time";
    // Twelve prizes: eleven times number 7, which is five of article 14100061, and once 99, which
    // is in no list. The first batch tells ten of them and the second the one that remains.
    TheServer.Answer(*window, PACKETID_SC_Lottery_GoldLotteryRet, 0, quint16(12), 7, 7, 7, 7, 7, 7, 7, 7, 7, 7, 7, 99);
    Wait(4300);
    Click("BTN_Close");
    EXPECT_EQ(Closed, 0) << "the draw still plays";
    EXPECT_TRUE(Told.isEmpty());
    Wait(500);
    EXPECT_EQ(Told.value(0).count(u"Alma Ninja Azul*5"_s), 10);
    Told.clear();
    EXPECT_TRUE(Told.isEmpty());
    EXPECT_EQ(Part("MC_LotteryView/MC_Light").X(), Part("MC_LotteryView/MC_Outside_2").X());
    Wait(2200);
    EXPECT_EQ(TakeTold().count(u"Alma Ninja Azul*5"_s), 1) << "nobody knows prize 99";
    Click("BTN_Close");
    EXPECT_EQ(Closed, 1);
}

TEST_F(TProcessorLotteryTest, PointsBuyGoods) {
    const auto window = Open<TProcessorLottery>(u"-Lottery"_s);
    TheServer.Forget();
    // 60 points are enough for the first offer at 50 but one short for the second at 61.
    SLogicsCore->Lottery()->Point = 60;
    Click("Btn_Page_2");
    TheServer.Answer(*window, PACKETID_SC_Lottery_LoadExchangeItemRet, quint16(2),
                     TLotteryExchangePacket{4, 14100061, 5, 50, 0, 0},
                     TLotteryExchangePacket{5, 14100062, 1, 61, 0, 0});
    Click("mc_shop/1/Btn_Exchange");
    EXPECT_TRUE(TheServer.Silent()) << "too dear";
    Click("mc_shop/0/Btn_Exchange");
    // The request names the offer by its own number, 4, and not by its row, 0.
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_Lottery_ExchangeReq), 4);
    TheServer.Answer(*window, PACKETID_SC_Lottery_ExchangeRet, 0);
    EXPECT_EQ(TakeTold(), u"~Você trocou pontos por Alma Ninja Azul*5"_s);
    // The window takes the price off by itself, 60 - 50 = 10, since the reply holds only the
    // result.
    EXPECT_EQ(Text("TF_Point"), u"Pontos: 10"_s);
}
} // namespace
