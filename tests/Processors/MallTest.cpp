/*
 * Covers the shops: the purchase window with its prices, the mall that receives the results, the
 * points shop, the new mall and the shop that takes materials. The tests fill the tables and the
 * player's credits first, open a window, and then alternate between clicks, checks of the request
 * sent and answers from the server. Since the purchase window and the points shop send their
 * orders while the mall gets the reply, several tests need the mall present as a neighbour.
 */
#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/ShopRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Inventories/TPoolInventory.h"
#include "Logics/NewMall/NewMallData.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Daily/SignIn/TProcessorDailySign.h"
#include "Processors/Game/Lobby/Shops/GoodsPurchase/TProcessorGoodsPurchase.h"
#include "Processors/Game/Lobby/Shops/Mall/MallPackets.h"
#include "Processors/Game/Lobby/Shops/Mall/TProcessorMall.h"
#include "Processors/Game/Lobby/Shops/Shop/ShopPackets.h"
#include "Processors/Game/Lobby/Shops/Shop/TProcessorWindowShop.h"
#include "Processors/Game/Lobby/Shops/Store/StorePackets.h"
#include "Processors/Game/Lobby/Shops/Store/TPressorWindowNewMall.h"
#include "Resources/Strings/STRING_TAVERN.h"
#include "Rows.h"

using namespace CONST_COMMON;
using namespace CONST_NETWORK;

namespace {
class MallTest : public Lobby {
protected:
    static void Article(quint32 id) {
        auto* article = AddRow<TArticle>(id);
        article->MajorType = 1;
        article->Name = u"Item %1"_s.arg(id);
    }
    // Adds a row for sale together with its article, whose number is 100 above the row's: row 2
    // sells item 102. Tests look goods up by item but see the row in requests and replies, so
    // mixing the two up fails.
    static TMall* Goods(quint32 id, qint32 gold, qint32 hot, qint32 vipPrice, qint32 vip) {
        Article(100 + id);
        auto* row = AddRow<TMall>(id);
        row->Model = 2;
        row->Display = row->Page = 1;
        row->Itemid = qint32(100 + id);
        row->Gold = gold;
        row->Hotprice = hot;
        row->Discount = vipPrice;
        row->Vip = vip;
        return row;
    }
    static void SetGold(quint32 gold) { SLogicsCore->Character()->SetCreditByIndex(CREDITINDEX_Gold, gold); }
};

TEST_F(MallTest, GoodsCostWhatThePlayerIsEntitledTo) {
    // The five rows share the same prices and differ in one flag or VIP level, so that the price
    // charged shows which rule was applied.
    Goods(1, 20, 10, 15, 1)->Isnew = 1;
    Goods(2, 20, 10, 15, 1)->Ishot = 1;
    Goods(3, 20, 10, 15, 0);
    Goods(4, 20, 10, 15, 3);
    Goods(5, 20, 10, 15, 0)->Display = 0;
    SetGold(60);
    SLogicsCore->Character()->SetCreditByIndex(CREDITINDEX_GiftCertificate, 5);
    LoadModules(u"-Common"_s);
    const auto window = Create<TProcessorGoodsPurchase>(Root.Get(), Parameters.Get());
    Module = window;
    for (int i = 0; i < 5; ++i) Run();
    ASSERT_FALSE(window->Visible());
    // Row 5 exists but has Display 0, so asking for its item must not open the window.
    window->UseMallBuy(105, 1);
    EXPECT_FALSE(window->Visible()) << "not for sale";

    Neighbour<TProcessorMall>();
    const QString special = u"MC_Price/MC_SpecialPrice/"_s, now = special + u"MC_NowPrice/"_s;
    // Totals are for two pieces, the limits follow from 60 gold. Items 101 and 102 cost the hot
    // price of 10, which allows 6. Item 103 costs the VIP price of 15, since level 0 is enough,
    // and 60 / 15 gives 4. Item 104 asks for level 3, so the full 20 applies and 3 is the most.
    struct {
        quint32 Item;
        QString Shown;
        const char* Total;
        quint32 Most;
    } cases[] = {
        {101, u"MC_Price/MC_NormalPrice/TF_NormallPrice"_s, "20", 6},
        {102, now + u"TF_NowPrice"_s, "20", 6},
        {103, now + u"TF_NowPrice"_s, "30", 4},
        {104, special + u"TF_OriginalPrice"_s, "40", 3}, // the price for VIPs stands beside it
    };
    for (const auto& goods : cases) {
        window->UseMallBuy(goods.Item, 2);
        Run();
        EXPECT_TRUE(window->Visible());
        EXPECT_EQ(Text(goods.Shown), QLatin1StringView(goods.Total));
        EXPECT_EQ(Part(special + u"BTN_BecomeVIP"_s).Visible(), goods.Item == 104);
        TheStage().Type(u"99"_s); // at once
        // The typed 99 is cut to what the gold allows, and one more click on the plus may not get
        // past that.
        Click(u"BTN_Add"_s);
        Click(u"BTN_Confirm"_s);
        EXPECT_EQ(TheServer.Take<TBuyGoodsRequest>(PACKETID_CS_NewMall_BuyGoods).Count, goods.Most);
        EXPECT_FALSE(window->Visible());
    }
    // A count handed in by the caller is another way in than typing: 50 pieces at 15 are 750 gold
    // against 60, and confirming must send nothing.
    window->UseMallBuy(103, 50);
    Run();
    Click(u"BTN_Confirm"_s);
    EXPECT_TRUE(TheServer.Silent()) << "more than the player can pay for";
}

TEST_F(MallTest, AResultGoesToWhoeverBought) {
    Goods(1, 20, 10, 15, 1);
    // This name stands in the mall's row, not in the article, and is the one the purchase window
    // has to show.
    Goods(2, 20, 10, 15, 1)->Name = u"Flor"_s;
    Goods(3, 0, 0, 0, 0)->Model = 1;
    constexpr qint32 tea = 14100006;
    Article(tea);
    Goods(4, 20, 10, 15, 1)->Itemid = tea;
    SetGold(177);
    const auto mall = Open<TProcessorMall>(u"-Mall"_s);
    const auto purchase = Neighbour<TProcessorGoodsPurchase>();
    // Registers the opened mall under its class name, so that whoever looks for the mall gets this
    // window and not a second one.
    Neighbours[ClassName<TProcessorMall>()] = mall;
    QStringList heard;
    EXPECT_EQ(Text(u"TF_Gold"_s), u"177"_s);
    Module = purchase;
    for (int i = 0; i < 5; ++i) Run();
    // Module decides in which window the names of parts are looked up, so it has to be switched
    // before clicking in the other one.
    Module = mall;
    Click(u"MC_Item_1"_s);
    Module = purchase;
    EXPECT_TRUE(purchase->Visible());
    EXPECT_EQ(Text(u"TF_GoodsName"_s), u"Flor"_s);
    Click(u"BTN_Cancel"_s);
    purchase->UseMallBuy(102, 4, [&](qint32 result) { heard += u"second %1"_s.arg(result); });
    Click(u"BTN_Confirm"_s);
    const auto request = TheServer.Take<TBuyGoodsRequest>(PACKETID_CS_NewMall_BuyGoods);
    EXPECT_EQ(request.Identifier, 2u);
    EXPECT_EQ(request.Count, 4u);
    // Lets the mall receive a result for a row, then empties and returns both lists: first what
    // the buyer's callback heard, then what the player was told. A later reply therefore never
    // shows earlier messages.
    const auto reply = [&](quint32 row, quint32 result) {
        TheServer.Answer(*mall, PACKETID_SC_Mall_Buy, TMallBuyPacket{result, row});
        return std::exchange(heard, {}) + std::exchange(Told, {});
    };
    const QString done = u"~"_s + STRING_TAVERN::BuySuccessful;
    // Row 3 isn't what the callback was given for, so the callback must stay quiet and remain in
    // place for row 2.
    EXPECT_EQ(reply(3, 0), QStringList{done});
    EXPECT_TRUE(Missed.contains(u"TProcessorDailySign"_s)) << "it was paid with points";
    // The callback is used up by the first reply for its row, even a refusal. The second reply for
    // row 2 brings just the message to the player.
    EXPECT_EQ(reply(2, 9), QStringList({u"second 9"_s, u"!Error Code: 9"_s}));
    EXPECT_EQ(reply(2, 0), QStringList{done});
    purchase->BuyMilitaryOrders();
    Module = purchase;
    Click(u"BTN_Confirm"_s);
    // The tea has a notice of its own, which comes before the general one.
    EXPECT_EQ(reply(4, 0), QStringList({u"~O chá está na mochila. Use-o para recuperar Vitalidade!"_s, done}));
    TheServer.Answer(*mall, PACKETID_SC_Mall_Buy, 9u); // a refusal may leave out what it is about
    EXPECT_EQ(TakeTold(), u"!Error Code: 9"_s);
}

TEST_F(MallTest, ADoubleClickSpendsPointsOnce) {
    Goods(3, 0, 0, 0, 0)->Model = 1;
    SLogicsCore->Character()->SetCreditByIndex(CREDITINDEX_Integral, 50);
    const auto mall = Neighbour<TProcessorMall>();
    const auto sign = Open<TProcessorDailySign>(u"-DailySign"_s);
    sign->UpdateIntegralInfo();
    Click(u"Btn_Goods"_s);
    TheServer.Forget();
    // Describes the request as the server reads it: the row's number and then a 16-bit field that
    // the test ignores.
    struct TBuy {
        quint32 Identifier = 0;
        quint16 Unused = 0;
        void Fields(FieldVisitor& v) { v("Identifier", Identifier)("Unused", Unused); }
    };
    // The refusal comes first on purpose: the second round works only if a failed purchase frees
    // the button again. In both rounds two clicks must lead to one request.
    for (const quint32 result : {9u, 0u}) {
        Click(u"MC_Goods/MC_Row_0/Btn_Buy"_s);
        Click(u"MC_Goods/MC_Row_0/Btn_Buy"_s);
        EXPECT_EQ(TheServer.Take<TBuy>(PACKETID_CS_Mall_Buy).Identifier, 3u);
        EXPECT_TRUE(TheServer.Silent());
        TheServer.Answer(*mall, PACKETID_SC_Mall_Buy, TMallBuyPacket{result, 3});
    }
}

TEST_F(MallTest, TheNewMallSellsAndExchangesItsSide) {
    // Adds an offer at 10 apiece. Sort equals the number, so the place in the list follows from
    // it, and items start at 500 to keep them apart from the rows' numbers.
    const auto offer = [](quint32 id, qint32 type, const QList<Value>& condition = {}, const QList<Value>& limit = {}) {
        Article(500 + id);
        auto* row = AddRow<TNewMall>(id);
        row->Name = u"Oferta %1"_s.arg(id);
        row->Type = type;
        row->Itemid = qint32(500 + id);
        row->Price = 10;
        row->Currencytype = 1;
        row->Sort = qint32(id);
        row->ConditionArr = condition;
        row->BuyLimitArr = limit;
    };
    // Nine offers fill the first page exactly, which puts 10, 11 and 12 into the first three cells
    // of the second.
    for (quint32 id = 1; id <= 9; ++id) offer(id, 1);
    offer(10, 1, {1, 2});
    offer(11, 1, {2, 2});
    offer(12, 1, {}, {1, 3});
    offer(21, 6, {}, {1, 1});
    for (const auto& [key, value] :
         {std::pair(60380133, Value(1)), {60380134, Value(Value::Items{7})}, {90400001, Value(30)}})
        AddRow<TConfigValue>(quint32(key))->Value = value;
    AddRow<TSystemLanguage>(80002387)->Desc = u"Por %0?"_s;
    SetGold(25);

    const auto mall = Open<TPressorWindowNewMall>(u"-Store"_s);
    TheServer.Take(PACKETID_C2S_New_Mall_Get_Open);
    // On opening, the counts are asked for type by type; the order is part of the check, as Take
    // expects them one after another.
    for (const quint32 type : {4, 5, 1}) EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_NewMall_GoodsCount), type);
    TheServer.Take(PACKETID_CS_NewMall_Get_Info);
    TheServer.Answer(*mall, PACKETID_SC_S2C_New_Mall_Get_Open, quint32(1));
    // Names row 21 as the special offer, with no refreshes used so far. With one entry, the second
    // special cell has to stay hidden.
    TheServer.Answer(*mall, PACKETID_SC_NewMall_Get_Info, quint32(0), TStoreInfoPacket{{{{21, 0}}}, 0});
    EXPECT_EQ(Text(u"MC_MallItem_8/TF_Name"_s), u"Oferta 9"_s);
    EXPECT_EQ(Text(u"MC_Special/MC_MallItem_00/TF_Name"_s), u"Oferta 21"_s);
    EXPECT_FALSE(Part(u"MC_Special/MC_MallItem_01"_s).Visible());
    EXPECT_FALSE(Part(u"MC_Tab_3"_s).Visible()) << "privileges begin at level 30";
    Run();

    Click(u"MC_MallItem_0/BTN_Buy"_s);
    // At 10 apiece, 25 gold buys two, so the typed 9 becomes 2 and the total 20.
    TheStage().Type(u"9"_s);
    EXPECT_EQ(Text(u"MC_PopBuy/TF_Total"_s), u"20"_s) << "what the gold buys";
    Click(u"MC_PopBuy/BTN_Sure"_s);
    EXPECT_EQ(TheServer.Take<TBuyGoodsRequest>(PACKETID_CS_NewMall_BuyGoods).Count, 2u);
    TheServer.Answer(*mall, PACKETID_SC_NewMall_BuyGoods, quint32(0), quint32(2));
    EXPECT_EQ(TakeTold(), u"~Compra feita! Confira a mochila."_s);
    EXPECT_FALSE(Part(u"MC_PopBuy"_s).Visible());
    // A reply without the count must still be read as a success and not fail on the shorter
    // packet.
    TheServer.Answer(*mall, PACKETID_SC_NewMall_BuyGoods, quint32(0)); // another window's, without a count
    EXPECT_EQ(TakeTold(), u"~Compra feita! Confira a mochila."_s);

    // What the player may not buy. Three of the last one were bought; it stays in the list.
    FindRow<TNewMall>(12)->LimitDisplay = 1;
    TheServer.Answer(*mall, PACKETID_SC_NewMall_GoodsCount, quint32(0), TStoreCountsPacket{{{12, 3}}});
    Click(u"MC_Page/MC_PageRight"_s);
    EXPECT_FALSE(Part(u"MC_MallItem_3"_s).Visible());
    // The cells hold offers 10, 11 and 12. The first two fail on their conditions, the third
    // because 3 of 3 have been bought; the message must name the right reason.
    for (const auto& [cell, why] : {std::pair(0, u"VIP"_s), {1, u"privilégio"_s}, {2, u"comprou"_s}}) {
        Click(u"MC_MallItem_%1/BTN_Buy"_s.arg(cell));
        EXPECT_TRUE(TakeTold().contains(why));
        EXPECT_FALSE(Part(u"MC_PopBuy"_s).Visible());
    }

    // One exchange is free, the next has a price, and what lies beyond is up to the server.
    const auto asks = [&](quint32 refreshes) {
        TheServer.Answer(*mall, PACKETID_SC_NewMall_Get_Info, quint32(0), TStoreInfoPacket{{}, refreshes});
        Click(u"BTN_Refresh"_s);
        const bool silent = TheServer.Silent();
        if (!silent) {
            TheServer.Take(PACKETID_CS_NewMallRefrese_Req);
            TheServer.Answer(*mall, PACKETID_SC_NewMallRefrese_Ret, quint32(0));
        }
        return silent;
    };
    EXPECT_FALSE(asks(0));
    EXPECT_FALSE(asks(2));
    // Comes last because here the click sends nothing by itself, so no answer follows that would
    // bring the window back to rest.
    EXPECT_TRUE(asks(1));
}

TEST_F(MallTest, TheShopTakesMaterials) {
    for (const quint32 item : {301, 302, 401, 402}) Article(item);
    const auto offer = [](quint32 id, quint32 item, const QList<quint32>& materials, const QList<quint32>& quantities) {
        auto* row = AddRow<TItemMall>(id);
        row->Tpye = 1;
        row->Itemid = item;
        row->Quantity = 1;
        row->Materials = materials;
        row->Quantitys = quantities;
        row->Daybuy = 5;
    };
    offer(1, 301, {401}, {5});
    offer(2, 302, {401, 402}, {5, 1});
    offer(3, 302, {}, {});
    AddRow<TSystemLanguage>(80002363)->Desc = u"Hoje:"_s;
    AddRow<TSystemLanguage>(80002329)->Desc = u"Feito"_s;
    // Neither stack of 3 covers the 5 that are needed, so the shop has to add them up to 6.
    for (int i = 0; i < 2; ++i) { // in two stacks
        const auto stack = SLogicsCore->PoolInventory()->AcquireAppliance(0, quint32(i));
        stack->IDTemplate = 401;
        stack->Quantity = 3;
        SLogicsCore->Character()->Materials().Add(stack);
    }
    const auto shop = Open<TProcessorWindowShop>(u"-Shop"_s);
    TheServer.Take(PACKETID_CS_NewShop_InfoReq);
    const auto list = [&] { // the names that it shows
        QStringList names;
        // Walks the tree and gathers the name fields in display order. A lambda can't refer to
        // itself by name, so it is passed along as its own first argument.
        const auto collect = [&](const auto& self, DisplayNode& node) -> void {
            auto* container = dynamic_cast<DisplayContainer*>(&node);
            if (!container) return;
            if (auto* name = dynamic_cast<TextField*>(container->Part(u"TF_Name"_s).Get())) names += name->Text();
            for (const auto& child : container->Children()) self(self, *child);
        };
        collect(collect, Part(u"MC_MainUI/MC_List"_s));
        return names;
    };
    // The table's rows alone fill nothing: the list stays empty until the server says what is on
    // offer.
    EXPECT_EQ(list(), QStringList());
    const auto info = [&](const QList<TShopCountPacket>& offers) {
        TheServer.Answer(*shop, PACKETID_SC_NewShop_InfoRet, TShopInfoPacket{offers});
        Run();
    };
    // The server's order is not kept: row 1 comes before row 2. Number 99 has no row and is left
    // out without harm to the rest.
    info({{2, 7, 0}, {1, 0, 0}, {99, 0, 0}});
    EXPECT_EQ(list(), QStringList({u"Item 301"_s, u"Item 302"_s}));

    const QPointF second = Part(u"MC_MainUI/MC_List"_s).BoundsIn(&TheStage()).topLeft() + QPointF(100, 95);
    TheStage().ClickAt(second);
    EXPECT_EQ(Text(u"MC_MainUI/MC_MaterialBox/MC_Material_Slot0/TF_NeedNum"_s), u"6/5"_s);
    EXPECT_EQ(Text(u"MC_MainUI/MC_MaterialBox/MC_Material_Slot1/TF_NeedNum"_s), u"0/1"_s);
    // The daily limit of 5 minus the 7 already bought; the result is shown below zero and not cut
    // off.
    EXPECT_EQ(Text(u"MC_MainUI/MC_SlotBox/TF_Todaybuy"_s), u"Hoje: -2"_s);
    // Row 2 also needs one of 402, of which there is none, so the filter leaves row 1. The choice
    // stays on row 2 even though it is no longer listed.
    Click(u"MC_MainUI/BTN_MaterialFilter"_s);
    EXPECT_EQ(list(), QStringList{u"Item 301"_s});
    Click(u"MC_MainUI/BTN_Purchase"_s);
    EXPECT_EQ(TheServer.Take<TShopBuyRequest>(PACKETID_CS_NewShop_BuyReq).Identifier, 2u) << "still the chosen one";
    TheServer.Answer(*shop, PACKETID_SC_NewShop_BuyRet, qint32(0));
    EXPECT_EQ(TakeTold(), u"~Feito"_s);
    TheServer.Take(PACKETID_CS_NewShop_InfoReq);
    // The choice survives a new list in another order, and the remainder follows the new count: 5
    // - 1 = 4.
    info({{99, 0, 0}, {1, 0, 0}, {2, 1, 0}});
    EXPECT_EQ(Text(u"MC_MainUI/MC_SlotBox/TF_Todaybuy"_s), u"Hoje: 4"_s);
    // Row 3 sells the same item as the chosen row 2, but a purchase must not pass over to it. It
    // needs no materials, so it gets through the filter that is still on.
    info({{3, 0, 0}});
    EXPECT_EQ(list(), QStringList{u"Item 302"_s});
    Click(u"MC_MainUI/BTN_Purchase"_s);
    EXPECT_TRUE(TheServer.Silent());
}
} // namespace
