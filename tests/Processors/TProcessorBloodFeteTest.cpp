/*
 * Tests the relic window: keeping, selling, moving and wearing relics, and calling masters for new
 * ones. The fixture builds a State with Put and sends it whole with Load, so a test that adds
 * relics has to call Load again before the window knows of them. Most actions send a request and
 * take effect with the answer. Choosing a relic is kept in the window itself and must end after a
 * successful wear as well as after a refusal, or the next click would move the relic.
 */
#include "Processors/Game/Lobby/Growth/BloodFete/TProcessorWindowBloodFeteMainManageClass.h"

#include "Lobby.h"
#include "Logics/Characters/THero.h"
#include "Logics/DatebaseVO/VO/BloodRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Resources/Strings/STRING_FETEBLOODMAINMANAGE.h"
#include "Tables.h"

using namespace CONST_NETWORK;
using namespace STRING_FETEBLOODMAINMANAGE;

namespace {
struct TProcessorBloodFeteTest : Lobby {
    TProcessorBloodFeteTest() {
        AddTable<TFollowBloodBound>(u"FollowBloodBound"_s);
        AddTable<TFollowBloodBoundExchange>(u"FollowBloodBoundExchange"_s);
        AddTable<TConfigValue>(u"ConfigValue"_s);
        Plate = Open<TProcessorWindowBloodFeteMainManageClass>(u"-BloodFete"_s);
        // A 0 marks a master who can be called and a 1 one who can't. Here 0, 1 and 3 are open, so
        // the best is 3.
        State.Masters = {0, 0, 1, 0, 1};
        State.Locked = 14;
        Put(1, 10001, TRelic::PLACE_Table);
        Put(2, 10101, TRelic::PLACE_Table);
        Put(3, 10501, TRelic::PLACE_Table);
        Put(4, 10201, TRelic::PLACE_Depot);
        Load();
    }
    void Put(quint32 id, quint32 row, quint8 place) {
        // A relic in place 1 gets position 0 and the others -1. Two relics put into place 1 would
        // share that position.
        State.Relics += TRelic{place, 0, UInt64(id), row, place == 1 ? 0 : -1, 0};
    }
    void Load() { TheServer.Answer(*Plate, PACKETID_FBB_S2C_LoadDB_Ret, 0u, State); }
    Ref<TProcessorWindowBloodFeteMainManageClass> Plate;
    TRelicState State;
};

TEST_F(TProcessorBloodFeteTest, KeepsWhatCanBeWornAndSellsTheRest) {
    Click("Btn_KeepAll");
    // Two of the three on the table are kept, and the remaining one, id 2, is what selling takes.
    EXPECT_EQ(TheServer.Take<TRelicKeep>(PACKETID_FBB_C2S_PickUp_Req).Ids.size(), 2);
    Click("Btn_SellAll");
    EXPECT_EQ(TheServer.Take<TRelicIds>(PACKETID_FBB_C2S_SaleOut_Req).Ids, QList<UInt64>{UInt64(2)});
    TheServer.Answer(*Plate, PACKETID_FBB_S2C_SaleOut_Ret, 0u, TRelicIds{{UInt64(2)}});
    // The keep request was never answered, so relics 1 and 3 still lie on the table and 3 now has
    // index 1.
    Click("MC_Numen_1"); // the valuable one moved up
    Click("Btn_Sell");
    EXPECT_TRUE(TheServer.Silent()) << "asks first";
    Decline();
    Click("Btn_Bag");
    Click("MC_Bag/MC_Cell_0");
    Click("MC_Bag/MC_Cell_3"); // to a free cell
    EXPECT_EQ(TheServer.Take<TRelicPlace>(PACKETID_FBB_C2S_FBB_S2C_Move_Req).Position, 3u);
}

TEST_F(TProcessorBloodFeteTest, RelicsGoToPlacesThatAreOpen) {
    const auto hero = Create<THero>();
    hero->Level = 40;
    SLogicsCore->Character()->Heros.Add(hero);
    Click("Btn_Bag");
    TheServer.Forget();
    Click("MC_Bag/MC_Cell_0");
    Click("MC_Bag/MC_Body_1");
    // That place opens at level 45 and the hero has 40, so the window refuses without asking the
    // server.
    EXPECT_EQ(TakeTold(), u"~"_s + QString(FORMAT_StillClosed).replace(u"%0"_s, u"45"_s));
    EXPECT_TRUE(TheServer.Silent());
    Click("MC_Bag/MC_Cell_0");
    Click("MC_Bag/Btn_Wear");
    // The button finds the first free open place by itself, here 0.
    EXPECT_EQ(TheServer.Take<TRelicPlace>(PACKETID_FBB_C2S_EquipOn_Req).Position, 0u);
    TheServer.Answer(*Plate, PACKETID_FBB_S2C_EquipOn_Ret, 0u);
    Click("MC_Bag/MC_Cell_3");
    EXPECT_TRUE(TheServer.Silent()) << "the relic is on, and no longer chosen";
    hero->Level = 1;
    Click("MC_Bag/MC_Cell_0");
    Click("MC_Bag/Btn_Wear");
    EXPECT_EQ(TakeTold(), u"~"_s + QString(FORMAT_NextPlace).replace(u"%0"_s, u"35"_s));
    Click("MC_Bag/MC_Cell_3");
    EXPECT_TRUE(TheServer.Silent()) << "a refusal ends the choice, too";
}

TEST_F(TProcessorBloodFeteTest, CallsByItselfUntilTheBestMasterOpens) {
    TheServer.Forget();
    Click("Btn_Automatic");
    EXPECT_EQ(TakeTold(), u"~"_s + QString(Tip_3).replace(u"%0"_s, u"0"_s)) << "no VIP level opens it";
    SLogicsCore->Character()->VipData.VipOpenLevel_FollowBloodBoundAutoSynthesis = 3;
    Click("Btn_Automatic");
    const auto call = TheServer.Take<TRelicCall>(PACKETID_FBB_C2S_OneKeyLight_Req);
    EXPECT_EQ(call.Mode, 1u);
    EXPECT_EQ(call.Master, 3u) << "the best one who can be called";
    TRelicCalled called;
    // Only master 0 is open now, so the next automatic call goes to him, after a short pause on
    // the clock.
    called.Masters = {0, 1, 1, 1, 1};
    called.NewName = u"Lágrima"_s;
    TheServer.Answer(*Plate, PACKETID_FBB_S2C_OnekeySync_Ret, 0u, called);
    Clock::Advance(100);
    EXPECT_EQ(TheServer.Take<TRelicCall>(PACKETID_FBB_C2S_OneKeyLight_Req).Master, 0u);
    // The last master has opened, which ends the automatic calls; even a full second later nothing
    // is sent.
    called.Masters = {0, 1, 1, 1, 0};
    TheServer.Answer(*Plate, PACKETID_FBB_S2C_OnekeySync_Ret, 0u, called);
    Clock::Advance(1000);
    EXPECT_TRUE(TheServer.Silent());

    // Twenty more on the table exceed what it may hold, so even a call by hand is refused.
    for (quint32 id = 10; id < 30; ++id) Put(id, 10001, TRelic::PLACE_Table);
    Load();
    Told.clear();
    Click("MC_Master_0/Btn_Call");
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_OverTwenty);
    EXPECT_TRUE(TheServer.Silent());
}
} // namespace
