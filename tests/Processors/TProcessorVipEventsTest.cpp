/*
 * Tests two VIP events, a shop with discounts and boxes that give an item a day, both opened under
 * the same window name. Each window loads its offer from the server, and a click on a row then
 * asks for a confirmation or sends a request. Answers to purchases and rewards carry a result but
 * no box, so the windows must remember which one was meant.
 */
#include "Processors/Game/Lobby/Events/VipEvents/TProcessorVipEvents.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/NewActivity/TVipEvents.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorVipEventsTest : Lobby {
    TProcessorVipEventsTest() {
        AddTable<TArticle>(u"Article"_s);
        Parameters->CheckIconEffect = [this](quint32, quint32, bool on) { Glows = on; };
        Gold(50);
    }
    void Gold(quint32 gold) { SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, gold); }
    void ClickBox(int row) { Click(u"mc_list/%1/Btn_Buy"_s.arg(row)); }
    bool Glows = false;
};

TEST_F(TProcessorVipEventsTest, TheDiscountCounts) {
    const auto window = Open<TProcessorVipShop>(u"-VipEvents"_s);
    TheServer.Take(PACKETID_CS_VIPShop_LoadInfoReq);
    TVipShop shop;
    shop.EndTime = 100;
    // Box 7 costs 100 before and 50 after the discount, which is just the gold that the fixture
    // gives. Box 8 asks for VIP level 3.
    shop.BoxList = {{7, 0, 2, 0, 100, 50, {{14100061, 5}, {14100062, 1}}}, {8, 3, 1, 0, 9, 9, {}}};
    TheServer.Answer(*window, PACKETID_SC_VIPShop_LoadInfoRet, 0, shop);
    ClickBox(1); // for a VIP level that he hasn't got
    EXPECT_TRUE(TheServer.Silent());
    ClickBox(0);
    Agree();
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_VIPShop_BuyBoxReq), 7);
    TheServer.Answer(*window, PACKETID_SC_VIPShop_BuyBoxRet, 0);
    EXPECT_EQ(TakeTold(), u"~Você recebeu:\nAlma Ninja Azul*5\nAlma Ninja Roxa*1\n"_s);
    // One gold less than the discounted price: the question still comes, but agreeing sends
    // nothing.
    Gold(49);
    ClickBox(0);
    Agree();
    EXPECT_TRUE(TheServer.Silent());
}

TEST_F(TProcessorVipEventsTest, BuysTheBoxThatHeHasPressed) {
    const auto window = Open<TProcessorVipShop>(u"-VipEvents"_s);
    TVipShop shop;
    shop.BoxList = {{7, 0, 2, 0, 100, 50, {}}, {8, 0, 2, 0, 100, 50, {}}};
    TheServer.Answer(*window, PACKETID_SC_VIPShop_LoadInfoRet, 0, shop);
    TheServer.Forget();
    // The place is worked out before the list shrinks, so that press and release hit the same spot
    // although the rows change in between.
    const QPointF button = Part("mc_list/1/Btn_Buy").BoundsIn(&TheStage()).center();
    TheStage().PointerDown(button);
    shop.BoxList.removeFirst(); // there is less by now
    window->Mount();
    TheServer.Take(PACKETID_CS_VIPShop_LoadInfoReq);
    TheServer.Answer(*window, PACKETID_SC_VIPShop_LoadInfoRet, 0, shop);
    TheStage().PointerUp(button);
    Agree();
    // Box 8 was pressed in row 1 and has moved to row 0 by the time of the release. The purchase
    // goes by the box and not by the row.
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_VIPShop_BuyBoxReq), 8);
}

TEST_F(TProcessorVipEventsTest, TwoClicksBeforeTheFirstAnswer) {
    const auto window = Open<TProcessorVIPFreeBuy>(u"-VipEvents"_s);
    TVipFreeBuy event;
    // Far ahead, yet still within 32 unsigned bits, so the event doesn't end during the test.
    event.PayEndTime = 4'000'000'000;
    // Both lists run parallel to VipBoxList, with one entry for each box.
    event.RewardStatus = {0, 0};
    event.GetBoxDay = {0, 0};
    event.VipBoxList = {{3, 50, 0, {{14100061, 5}}}, {4, 50, 0, {{14100062, 7}}}};
    TheServer.Answer(*window, PACKETID_SC_VIPFreeBuy_LoadInfoRet, 0, event);
    TheServer.Forget();
    ClickBox(0);
    // Dropped, because the answer for the first box is still due. Were it remembered instead, the
    // reward would be booked on the wrong box.
    ClickBox(1);
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_VIPFreeBuy_GetRewardReq), 3);
    TheServer.Answer(*window, PACKETID_SC_VIPFreeBuy_GetRewardRet, 0);
    EXPECT_EQ(SLogicsCore->VipFreeBuy()->RewardStatus, QList<qint32>({1, 0})) << "the first box was taken";
}

TEST_F(TProcessorVipEventsTest, ABoxGivesAnItemADay) {
    const auto window = Open<TProcessorVIPFreeBuy>(u"-VipEvents"_s);
    TheServer.Take<qint32>(PACKETID_CS_VIPFreeBuy_LoadInfoReq);
    TVipFreeBuy event;
    event.PayEndTime = 4'000'000'000;
    event.VipBoxList = {{3, 50, 0, {{14100061, 5}}}};
    TheServer.Answer(*window, PACKETID_SC_VIPFreeBuy_LoadInfoRet, 0, event);
    // Set after the answer, so that the countdown has a known rest: 90 seconds are 00:01:30.
    SLogicsCore->VipFreeBuy()->PayEndTime = quint32(STimingCore->GetServerTick()) + 90;
    Run();
    EXPECT_EQ(Text("TF_Time"), u"00:01:30"_s);
    ClickBox(0);
    Agree();
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_VIPFreeBuy_BuyBoxReq), 3);
    TheServer.Answer(*window, PACKETID_SC_VIPFreeBuy_BuyBoxRet, 0);
    // The bought box has its first item ready. With the only item taken, the glow goes out again.
    EXPECT_TRUE(Glows);
    ClickBox(0);
    ClickBox(0);
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_VIPFreeBuy_GetRewardReq), 3);
    // Forgets what the purchase has told, so that the reward's text is compared alone.
    Told.clear();
    TheServer.Answer(*window, PACKETID_SC_VIPFreeBuy_GetRewardRet, 0);
    EXPECT_EQ(TakeTold(), u"~Você recebeu:\nAlma Ninja Azul*5\n"_s);
    EXPECT_FALSE(Glows);
    TheServer.Answer(*window, PACKETID_SC_VIPFreeBuy_GetRewardRet, 0); // there is nothing more in it
    EXPECT_EQ(Told, QStringList());
    window->Mount();
    // A failed load closes the window, as there is nothing it could show.
    TheServer.Answer(*window, PACKETID_SC_VIPFreeBuy_LoadInfoRet, 1);
    EXPECT_EQ(Closed, 1);
}
} // namespace
