/*
 * Enlists a hero whose price in goods isn't met yet, which takes three windows: the hero's plate,
 * the mall that sends the purchase and the dialog that confirms it. Module is pointed at the
 * window meant for the next click, so it has to change before each move between plate and dialog.
 * The rows are made by hand, and the character's own goods decide what the plate asks for.
 */
#include "Processors/Game/Lobby/Growth/DizozHero/TProcessorDizozHero.h"

#include "Lobby.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/ShopRows.h"
#include "Logics/Inventories/TPoolInventory.h"
#include "Processors/Game/Lobby/Shops/GoodsPurchase/TProcessorGoodsPurchase.h"
#include "Processors/Game/Lobby/Shops/Mall/MallPackets.h"
#include "Processors/Game/Lobby/Shops/Mall/TProcessorMall.h"
#include "Rows.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorDizozHeroTest : Lobby {};

TEST_F(TProcessorDizozHeroTest, AsksForGoodsThenEnlists) {
    AddRow<TArticle>(5)->MajorType = 1;
    for (const quint32 hero : {11, 12}) AddRow<TBaseHero>(hero)->Name = u"Herói %1"_s.arg(hero);
    const auto change = AddRow<TChangeHero>(11);
    change->UpHeroID = 12;
    // One condition: kind 1, article 5, three pieces. Kind 1 fits the MajorType given to that
    // article above.
    change->EnlistCondition = {{1, 5, 3}};
    const auto goods = AddRow<TMall>(7);
    goods->Model = 2;
    goods->Display = 1;
    goods->Itemid = 5;
    goods->Gold = goods->Discount = 1;
    TCharacter& character = *SLogicsCore->Character();
    const auto reborn = SLogicsCore->PoolCharacter()->AcquireHero(21);
    // The hero is number 21 in the pool but stems from 11, the row that can be enlisted. The
    // request at the end must name 11.
    reborn->OrigionId = 11;
    character.Heros.Add(reborn);
    character.SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 10);
    const auto plate = Open<TProcessorDizozHero>(u"-DizozHero"_s, MountArguments(quint32(1)));
    const auto mall = Neighbour<TProcessorMall>();
    const auto purchase = Neighbour<TProcessorGoodsPurchase>();
    Module = purchase;
    for (int i = 0; i < 5; ++i) Run();
    Module = plate;
    Click(u"Btn_Enlist"_s);
    EXPECT_TRUE(TheServer.Silent());
    const auto item = SLogicsCore->PoolInventory()->AcquireAppliance(0, 1);
    item->IDTemplate = 5;
    item->Quantity = 1;
    character.Appliances().Add(item);
    Click(u"Btn_Buy"_s);
    Module = purchase;
    Click(u"BTN_Confirm"_s);
    Module = plate;
    // Three are needed and he holds one, so the dialog offers 3 - 1 = 2.
    EXPECT_EQ(TheServer.Take<TBuyGoodsRequest>(PACKETID_CS_NewMall_BuyGoods).Count, 2u);
    // The mall's answer carries only a result and the goods' number, so the test itself puts the
    // bought pieces into the bag.
    item->Quantity = 3;
    TheServer.Answer(*mall, PACKETID_SC_Mall_Buy, TMallBuyPacket{0, 7});
    Click(u"Btn_Enlist"_s);
    const auto request = TheServer.Take<THeroEnlistRequest>(PACKETID_CS_HeroSLevel_EnlistReq);
    EXPECT_EQ(request.Kind, 1);
    EXPECT_EQ(request.Hero, 11);
    TheServer.Answer(*plate, PACKETID_SC_HeroSLevel_EnlistRet, 0);
}
} // namespace
