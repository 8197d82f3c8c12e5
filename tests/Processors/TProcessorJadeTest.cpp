/*
 * Tests the jade window tab by tab: combining, inlaying, taking out, and the master stones with
 * their feeding, seal and forging. A test gives the player jades or a worn piece, opens a tab,
 * presses a button by its caption and compares the request with the keys of those jades. Several
 * replies here hold little more than a result, so tests change the bag or the piece themselves and
 * call Run to let the window see it. After such replies the window asks for its master stone info
 * again, which has to be taken before a check for silence.
 */
#include "Processors/Game/Lobby/Items/Jade/TProcessorJade.h"

#include "Equipment.h"
#include "Logics/DatebaseVO/VO/JadeRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorJadeTest : EquipmentWindow {
    TProcessorJadeTest() {
        AddTable<TBaseStone>(u"BaseStone"_s);
        AddTable<TMasterStone>(u"MasterStone"_s);
        AddTable<TMasterStoneUpgrade>(u"MasterStoneUpgrade"_s);
        AddTable<TMasterStoneConfig>(u"MasterStoneConfig"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        AddTable<TConfigValue>(u"ConfigValue"_s);
    }
    // The info request is taken before the tab is clicked, so that what a test finds afterwards
    // comes from its own steps.
    Ref<TProcessorJade> OpenAt(int tab) {
        const auto window = Open<TProcessorJade>(u"-Jade"_s);
        AskedForInfo();
        Click(u"MC_Tab_%1"_s.arg(tab));
        Run();
        return window;
    }
    // An inlaid jade lives in the piece and not in the bag, and it points back to that piece. The
    // template is set before Fill, which needs it to find the right table row.
    void Inlay(TEquipment& piece, quint32 article) {
        const auto jade = SLogicsCore->PoolInventory()->AcquireAppliance();
        jade->Category = CONST_INVENTORY::CATEGORY_Gem;
        jade->IDTemplate = article;
        jade->EquipmentDeJade = &piece;
        InventoryTables::Fill(*jade);
        piece.GiftedStoneItems.Add(jade);
    }
    void AskedForInfo() { TheServer.Take(PACKETID_C2S_MASTER_STONE_Get_Info); }
};

TEST_F(TProcessorJadeTest, ThreeBecomeOne) {
    Give(14100201, 5, 2);
    const auto window = OpenAt(TProcessorJade::TAB_Combine);
    Do(u"Combinar"_s);
    EXPECT_EQ(TakeTold(), u"~Materiais insuficientes"_s);
    Do(u"Tudo"_s);
    EXPECT_EQ(TheServer.Take<TJadeCombineAllRequest>(PACKETID_CS_OneKeyJadeHeCheng).Attribute, 1);
    TheServer.Answer(*window, PACKETID_SC_OneKeyJadeHeCheng, quint8(0));
    // Two jades were refused above. One more of the same kind in a second stack makes three, and
    // the request names the first stack.
    Give(14100201, 6, 1);
    Run();
    Do(u"Combinar"_s);
    EXPECT_EQ(TheServer.Take<TJadeCombineRequest>(PACKETID_CS_JadeCombine).Jade.Identifier1, 5u);
}

TEST_F(TProcessorJadeTest, InlaidAndTakenOut) {
    TEquipment* sword = Wear(14200001, 7);
    Inlay(*sword, 14100201);
    Give(14100211, 5);
    auto window = OpenAt(TProcessorJade::TAB_Mount);
    Shoot();
    Do(u"Incrustar"_s);
    const auto mount = TheServer.Take<TJadeMountRequest>(PACKETID_CS_JadeEquipMount);
    EXPECT_EQ(mount.HeroID, Hero->Identifier());
    EXPECT_EQ(mount.Jade.Identifier1, 5u);
    TheServer.Answer(*window, PACKETID_SC_JadeEquipMount, quint8(0));
    AskedForInfo();
    // The reply holds no jade, so the test puts it into the piece itself. That fills the second
    // hole and leaves nothing to press.
    Inlay(*sword, 14100211);
    Run();
    EXPECT_FALSE(Part("BTN_Work_0").Visible()) << "both holes are full";
    Click("MC_Tab_2");
    Run();
    Click("MC_Choice_1");
    Run();
    Do(u"Retirar"_s);
    EXPECT_EQ(TheServer.Take<TJadeUnmountRequest>(PACKETID_CS_JadeEquipUnMount).Place, 1);
}

// Of two alike in one piece, it is the one that he has chosen.
TEST_F(TProcessorJadeTest, AMasterStoneDevours) {
    TEquipment* sword = Wear(14200001, 7);
    Inlay(*sword, 14100204);
    Inlay(*sword, 14100204);
    const TInventory* food = Give(14100201, 5);
    const auto window = OpenAt(TProcessorJade::TAB_MasterStone);
    TMasterStones info;
    // The second entry names place 9 in a sword with two jades, and must be passed over without
    // harm. The first gives 20 experience to place 1, the second of the two.
    info.Inlaid = {{{{Hero->Identifier(), *sword}, 1}, {20, 0}}, {{{Hero->Identifier(), *sword}, 9}, {20, 0}}};
    TheServer.Answer(*window, PACKETID_S2C_MASTER_STONE_Get_Info, info);
    EXPECT_EQ(sword->GiftedStoneItems.GetGiftedStoneByIndex(1)->CurJadeExp, 20u);
    Pick(*sword->GiftedStoneItems.GetGiftedStoneByIndex(1));
    EXPECT_TRUE(Text("TF_Details").contains(u"20/40"_s));
    Shoot();
    Do(u"Devorar"_s);
    const auto request = TheServer.Take<TMasterStoneLevelUp>(PACKETID_C2S_MASTER_STONE_Level_Up);
    // An inlaid jade has no key of its own in the request: it is named by its piece and its place,
    // counted from 0.
    EXPECT_EQ(request.Jade, TInventoryKey());
    EXPECT_EQ(request.Inlaid.Place, 1);
    EXPECT_EQ(request.Material, TInventoryKey(*food));
    TheServer.Answer(*window, PACKETID_S2C_MASTER_STONE_Level_Up, quint32(1360), quint32(10));
    // The reply brings an error and 10 experience together, and both are told.
    EXPECT_EQ(TakeTold(), u"!Error Code: 1360"_s);
    EXPECT_EQ(TakeTold(), u"~+10 de experiência"_s);
    AskedForInfo();
    Do(u"Com ouro"_s);
    EXPECT_TRUE(TheServer.Silent()) << "it asks first";
    Accept();
    EXPECT_EQ(TheServer.Take<TMasterStoneLevelUp>(PACKETID_C2S_MASTER_STONE_Level_Up).Kind, 1);

    // Its seal takes a heart, and nothing to devour.
    Do(u"Desbloquear"_s);
    EXPECT_EQ(TakeTold(), u"~Materiais insuficientes"_s);
    Player().Gems().Clear();
    Give(14111311, 6);
    Run();
    Do(u"Desbloquear"_s);
    EXPECT_EQ(TheServer.Take<TMasterStoneKey>(PACKETID_C2S_MASTER_STONE_Unlock).Inlaid.Place, 1);
    TheServer.Answer(*window, PACKETID_S2C_MASTER_STONE_Unlock, quint32(0));
    EXPECT_EQ(TakeTold(), u"~O selo se abriu!"_s);
    AskedForInfo();
}

TEST_F(TProcessorJadeTest, TheChoiceStaysWithItsJade) {
    TEquipment* sword = Wear(14200001, 7);
    Inlay(*sword, 14100204);
    const TInventory* first = Give(14100201, 5);
    const TInventory* second = Give(14100202, 6);
    Give(14100203, 8);
    const auto window = OpenAt(TProcessorJade::TAB_MasterStone);
    const auto lose = [&](const TInventory* jade) {
        Player().Gems().DeleteInventoryByIdentifier(0, jade->Identifier1());
        Run();
    };
    Click("MC_Choice_1");
    Run();
    // The second jade moves up to the first row when the one before it goes. The choice follows
    // the jade and not the row, or the request would name the jade with identifier 8.
    lose(first);
    Do(u"Devorar"_s);
    EXPECT_EQ(TheServer.Take<TMasterStoneLevelUp>(PACKETID_C2S_MASTER_STONE_Level_Up).Material, TInventoryKey(*second));
    TheServer.Answer(*window, PACKETID_S2C_MASTER_STONE_Level_Up, quint32(0), quint32(0));
    AskedForInfo();
    Do(u"Com ouro"_s);
    ASSERT_TRUE(Question());
    lose(second);
    EXPECT_FALSE(Question()) << "it was about another one";
}

TEST_F(TProcessorJadeTest, TheBestJadesBecomeMasterStonesOfGrownHeroes) {
    // Three steps of the hero's level: at 49 the tab is hidden, at 59 it can be opened but offers
    // no button, and at 60 the jade can be forged. The window is mounted again after the first
    // step so that it decides anew which tabs to show.
    Hero->Level = 49;
    const TInventory* ruby = Give(14100203, 5);
    Give(14111313, 6, 3);
    const auto window = OpenAt(TProcessorJade::TAB_Combine);
    EXPECT_FALSE(Part("MC_Tab_3").Visible());
    Hero->Level = 59;
    window->Mount();
    AskedForInfo();
    Click("MC_Tab_3");
    Run();
    EXPECT_FALSE(Part("BTN_Work_0").Visible()) << "he only sees them";
    Hero->Level = 60;
    Run();
    Do(u"Avançar"_s);
    Accept();
    EXPECT_EQ(TheServer.Take<TMasterStoneForge>(PACKETID_C2S_MASTER_STONE_Forge_Stone).Jade, TInventoryKey(*ruby));
}
} // namespace
