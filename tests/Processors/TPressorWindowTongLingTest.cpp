/*
 * Drives the beast window as a player would, with pointer and clicks, against a server double that
 * answers when told to and keeps what the window sends. The fixture opens the window, hands it a
 * list of three beasts and then forgets the requests made so far, so each test sees only its own.
 * From there a gesture leads to a request that is taken from the server, and an answer leads to
 * changed texts, icons or records. The list stays in the fixture, so a test can alter it and
 * answer again.
 */
#include "Processors/Game/Lobby/Heroes/TongLing/TPressorWindowTongLing.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/THero.h"
#include "Logics/DatebaseVO/VO/BeastRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Inventories/TPoolInventory.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Strings/STRING_TONGLING.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TPressorWindowTongLingTest : Lobby {
    TPressorWindowTongLingTest() {
        AddTable<TBB_Status>(u"BB_Status"_s);
        AddTable<TBB_AttriBute>(u"BB_Attribute"_s);
        AddTable<TBB_Train>(u"BB_Train"_s);
        AddTable<TBB_Exp>(u"BB_Exp"_s);
        AddTable<TBB_Contract>(u"BB_Contract"_s);
        AddTable<TBB_EvoShope>(u"BB_EvoShop"_s);
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        // Keeps only the last call, whichever icon it was for.
        Parameters->CheckIconEffect = [this](quint32, quint32, bool on) { Glows = on; };
        Window = Open<TPressorWindowTongLing>(u"-TongLing"_s);
        const auto join = [&](quint32 id, qint32 kind, qint32 position) {
            TBeast beast;
            beast.Identifier1 = id;
            beast.Id = kind;
            beast.Level = 3;
            beast.Position = position;
            beast.Washed.WashAttribute = {{16, 10}};
            List.Beasts += beast;
        };
        // Beast 2 alone stands in the formation, at position 1, so it is sorted into slot 0 and
        // beast 1 follows in slot 1.
        join(1, 10001, 0);
        join(2, 10002, 1);
        join(3, 10003, 0);
        List.OpenCells = 4;
        // Cells and positions count from 1 while the parts on the stage count from 0: cell 1 is
        // train0, and positions 1 and 2 are rabbit0 and rabbit1.
        List.TrainingCells = {1};
        List.FormationPositions = {1, 2};
        List.Contract = {1, 50, 1};
        TheServer.Answer(*Window, PACKETID_SC_TongLingAnimal_Back, List);
        TheServer.Forget();
    }
    QPointF Centre(const QString& path) { return Part(path).BoundsIn(&TheStage()).center(); }
    void Drag(const QString& from, const QString& to) {
        TheStage().PointerDown(Centre(from));
        TheStage().PointerMove(Centre(to));
        Run();
        TheStage().PointerUp(Centre(to));
    }
    Ref<TPressorWindowTongLing> Window;
    TBeastList List;
    bool Glows = false;
};

TEST_F(TPressorWindowTongLingTest, BeastsAreDraggedIntoTheFormation) {
    EXPECT_EQ(Text("MC_Main/MC_Slot_0/TF_Name"), u"Tartaruga de Sal"_s) << "who stands first in the formation";
    // The 4 is the number of open cells, not of the beasts, of which there are three.
    EXPECT_EQ(Text("MC_Main/TF_Page"), u"4/18"_s);
    // Beast 2 is at position 1, and being in the formation keeps it from being sent to position 2,
    // though that one is open.
    Drag(u"MC_Main/MC_Slot_0"_s, u"MC_Main/MC_00/rabbit1"_s); // stands there already
    Drag(u"MC_Main/MC_Slot_1"_s, u"MC_Main/MC_00/rabbit4"_s); // not open
    EXPECT_TRUE(TheServer.Silent());
    Drag(u"MC_Main/MC_Slot_1"_s, u"MC_Main/MC_00/rabbit0"_s); // in the place of another
    // Replacing takes two requests: beast 2 is taken out, and beast 1 is put at its position.
    EXPECT_EQ(TheServer.Take<TBeastKey>(PACKETID_CS_TongLingZhenXingTake_Rep).Identifier1, 2u);
    const auto put = TheServer.Take<TBeastPut>(PACKETID_CS_TongLingZhenXingPut_Rep);
    EXPECT_EQ(put.Identifier1, 1u);
    EXPECT_EQ(put.Position, 1u);

    TTongLingRecord moved = List.Beasts[0];
    moved.Position = 2;
    TheServer.Answer(*Window, PACKETID_SC_TongLingChange_Back, moved);
    EXPECT_EQ(Text("MC_Main/MC_00/rabbit1/TF_Name"), u"Raposa da Brasa"_s);
}

TEST_F(TPressorWindowTongLingTest, TheDraggedBeastStaysInHandWhileTheOthersAreSorted) {
    TheStage().PointerDown(Centre(u"MC_Main/MC_Slot_1"_s));
    // At position 2 beast 3 sorts ahead of beast 1 and gets slot 1, where the pointer went down.
    // The request must still name beast 1, so the drag has to hold the beast and not the number of
    // the slot.
    TTongLingRecord moved = List.Beasts[2];
    moved.Position = 2;
    TheServer.Answer(*Window, PACKETID_SC_TongLingChange_Back, moved);
    TheStage().PointerUp(Centre(u"MC_Main/MC_00/rabbit0"_s));
    TheServer.Take<TBeastKey>(PACKETID_CS_TongLingZhenXingTake_Rep);
    EXPECT_EQ(TheServer.Take<TBeastPut>(PACKETID_CS_TongLingZhenXingPut_Rep).Identifier1, 1u);
}

TEST_F(TPressorWindowTongLingTest, TrainsWhereACellIsOpenAndFree) {
    Click("MC_Main/MC_Tab_2");
    Drag(u"MC_Main/MC_Slot_1"_s, u"MC_Main/MC_02/train1"_s); // not open
    EXPECT_FALSE(Part("MC_Main/MC_02/MC_Mode").Visible());
    Drag(u"MC_Main/MC_Slot_1"_s, u"MC_Main/MC_02/train0"_s);
    Run();
    // Buttons count from 0 and modes from 1, so Btn_Mode_1 asks for mode 2.
    Click("MC_Main/MC_02/MC_Mode/Btn_Mode_1");
    const auto train = TheServer.Take<TBeastTrain>(PACKETID_CS_TongLingPeiYang_Rep);
    EXPECT_EQ(train.Identifier1, 1u);
    EXPECT_EQ(train.Mode, 2u);
    EXPECT_EQ(train.Cell, 1u);
    // An end time of 0 has passed already, so the icon glows and Btn_Do collects.
    TheServer.Answer(*Window, PACKETID_SC_TongLingPeiYang_Back, 0u, 0u); // over at once
    Run();
    EXPECT_TRUE(Glows);
    Click("MC_Main/MC_02/train0/Btn_Do");
    TheServer.Take<TBeastKey>(PACKETID_CS_TongLingGet_Rep);
    TheServer.Answer(*Window, PACKETID_SC_TongLingGet_Back, 0u, TBeastCollected{1, 500});
    EXPECT_EQ(TakeTold(), u"~Raposa da Brasa ganhou 500 de experiência."_s);
    Run();
    EXPECT_FALSE(Glows);
}

TEST_F(TPressorWindowTongLingTest, AsksBeforeTrainingCostsGold) {
    SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 150);
    const qint32 end = qint32(STimingCore->GetServerTick()) + 7200;
    List.Beasts[0].PosPeiYang = 1;
    List.Beasts[0].TimeOver = end;
    TheServer.Answer(*Window, PACKETID_SC_TongLingAnimal_Back, List);
    Click("MC_Main/MC_Tab_2");
    // For buttons that cost gold: nothing may go out before the question is agreed to.
    const auto pay = [this](const QString& button) {
        Click(u"MC_Main/MC_02/"_s + button);
        EXPECT_TRUE(TheServer.Silent());
        Agree();
    };
    pay(u"train0/Btn_Finish"_s);
    EXPECT_EQ(TheServer.Take<TBeastKey>(PACKETID_CS_OneKeyTrainUseItem_Rep).Identifier1, 1u);
    pay(u"train3/Btn_Do"_s);
    // train3 is the fourth cell, so 4 is sent.
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_TongLingOpenLocation_Rep), 4u);
    // With one of these items in the bag, Btn_Do of a cell in use sends its request without a
    // question.
    const auto whistles = SLogicsCore->PoolInventory()->AcquireAppliance(0, 1);
    whistles->IDTemplate = 14110007;
    whistles->Quantity = 1;
    SLogicsCore->Character()->Appliances().Add(whistles);
    Click("MC_Main/MC_02/train0/Btn_Do");
    TheServer.Take<TBeastKey>(PACKETID_CS_TongLingUseProp_Rep);
    TheServer.Answer(*Window, PACKETID_SC_TongLingUseProp_Back, 0u, 1u);
    // Looks in the shared data, because the answer changes the record there and not in the
    // fixture's list: an end 7200 ahead becomes one 3600 ahead.
    const auto trains = std::ranges::find(*SLogicsCore->TongLingData(), 1, &TTongLingRecord::PosPeiYang);
    EXPECT_EQ(trains->TimeOver, end - 3600);
}

TEST_F(TPressorWindowTongLingTest, TheChosenBeastStaysWhileThePagesAreTurned) {
    Click("MC_Main/MC_Tab_1");
    Click("MC_Main/MC_Slot_1");
    EXPECT_TRUE(Part("MC_Main/MC_Slot_1/MC_Chosen").Visible());
    // The +10 in the second line is the wash attribute {16, 10} from the fixture.
    EXPECT_EQ(Text("MC_Main/MC_01/TF_Attributes"), u"Ataque +26 · Defesa +22 · Vida +260\nAtaque Físico +10"_s);
    Click("MC_Main/Btn_Right");
    EXPECT_FALSE(Part("MC_Main/MC_Slot_1/MC_Chosen").Visible());
    // A record of beast 3, sent unchanged: the panel must stay with beast 1 although its slot is
    // on another page.
    TheServer.Answer(*Window, PACKETID_SC_TongLingChange_Back, TTongLingRecord(List.Beasts[2]));
    EXPECT_EQ(Text("MC_Main/MC_01/TF_Name"), u"Raposa da Brasa"_s);
    Click("MC_Main/Btn_Left");
    EXPECT_TRUE(Part("MC_Main/MC_Slot_1/MC_Chosen").Visible());
}

TEST_F(TPressorWindowTongLingTest, PagesOpenWithTheLevel) {
    SLogicsCore->Character()->Heros.Add(Create<THero>());
    SLogicsCore->Character()->MainHero()->Level = 45;
    // The fixture opened the window before there was a hero, so it is mounted again once the level
    // is set.
    Window->Mount();
    Click("MC_Main/MC_Tab_4");
    Click("MC_Main/MC_04/Btn_Devour");
    EXPECT_EQ(TakeTold(), u"~Abre no nível 50."_s);
    EXPECT_FALSE(Part("MC_Main/MC_05").Visible());
}

TEST_F(TPressorWindowTongLingTest, TheFirstOnesComeWithALevel) {
    SLogicsCore->Character()->Heros.Add(Create<THero>());
    // Only 32 asks for the beasts: 31 is too early, and 33 shows that they aren't asked for again.
    for (const quint32 level : {31, 32, 33}) {
        SLogicsCore->Character()->MainHero()->Level = level;
        SLobbyNews->Level.Tell();
        if (level == 32) TheServer.Take(PACKETID_CS_TongLingAnimal_Rep);
        EXPECT_TRUE(TheServer.Silent()) << level;
    }
}
} // namespace
