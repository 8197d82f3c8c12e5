#include "Processors/Game/Lobby/DizozHero/TProcessorDizozHero.h"

#include "Lobby.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/Inventories/TPoolInventory.h"
#include "Rows.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorDizozHeroTest : Lobby {};

TEST_F(TProcessorDizozHeroTest, AsksForGoodsThenEnlists) {
    AddRow<TArticle>(5)->MajorType = 1;
    for (const quint32 hero : {11, 12}) AddRow<TBaseHero>(hero)->Name = u"Herói %1"_s.arg(hero);
    const auto change = AddRow<TChangeHero>(11);
    change->UpHeroID = 12;
    change->EnlistCondition = {{1, 5, 3}};
    TCharacter& character = *SLogicsCore->Character();
    character.Heros.Add(SLogicsCore->PoolCharacter()->AcquireHero(11));
    const auto plate = Open<TProcessorDizozHero>(u"-DizozHero"_s, MountArguments(quint32(1)));
    quint32 count = 0, enlisted = 0;
    std::function<void(qint32)> bought;
    plate->OnBuyGoods = [&](quint32, quint32 wanted, auto result) {
        count = wanted;
        bought = result;
    };
    plate->OnEnlistSuccess = [&](qint32 hero) { enlisted = quint32(hero); };

    Click(u"Btn_Enlist"_s);
    EXPECT_TRUE(TheServer.Silent());
    const auto item = SLogicsCore->PoolInventory()->AcquireAppliance(0, 1);
    item->IDTemplate = 5;
    item->Quantity = 1;
    character.Appliances().Add(item);
    Click(u"Btn_Buy"_s);
    EXPECT_EQ(count, 2);
    item->Quantity = 3;
    bought(0);
    Click(u"Btn_Enlist"_s);
    const auto request = TheServer.Take<THeroEnlistRequest>(PACKETID_CS_HeroSLevel_EnlistReq);
    EXPECT_EQ(request.Kind, 1);
    EXPECT_EQ(request.Hero, 11);
    TheServer.Answer(*plate, PACKETID_SC_HeroSLevel_EnlistRet, 0);
    EXPECT_EQ(enlisted, 12);
    TheStage().Snapshot().save(qEnvironmentVariable("SNAPSHOT", u"/dev/null"_s), "PNG");
}
} // namespace
