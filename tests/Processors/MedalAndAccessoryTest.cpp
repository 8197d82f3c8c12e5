/*
 * Takes a medal and an accessory through their tabs, from the button to the request to the effect
 * of the answer. The fixture supplies the tables and materials that both windows need; the tests
 * then turn to a tab, press the button by its caption and answer as the server.
 */
#include "Equipment.h"
#include "Logics/DatebaseVO/VO/JadeRows.h"
#include "Logics/DatebaseVO/VO/OrnamentRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Processors/Game/Lobby/Items/Accessory/TProcessorWindowAccessoryMain.h"
#include "Processors/Game/Lobby/Items/Medal/TProcessorMedal.h"

using namespace CONST_NETWORK;

namespace {
struct MedalAndAccessoryTest : EquipmentWindow {
    // The tables have to be in place before a window opens. Each material gets its template number
    // as its key and a stack of 50, so that no step fails for want of it.
    MedalAndAccessoryTest() {
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        AddTable<TRuneEnchantValue>(u"RuneEnchantValue"_s);
        AddTable<TOrnamentBuildConsume>(u"OrnamentBuildConsume"_s);
        AddTable<TEquipAdditional>(u"EquipAdditional"_s);
        for (const quint32 material : {14100105, 14100106, 14100111, 14100112}) Give(material, material, 50);
    }
    // The window is run once after the click, so that the new tab is filled in before the test
    // uses it.
    void Turn(int tab) {
        Click(u"MC_Tab_%1"_s.arg(tab));
        Run();
    }
};

TEST_F(MedalAndAccessoryTest, AMedalGrowsAndIsRefined) {
    auto* medal = dynamic_cast<TEquipment*>(Give(14200301, 8));
    AddAttribute(*medal, 1, 5);
    const auto window = Open<TProcessorMedal>(u"-Medal"_s);
    Turn(TProcessorMedal::TAB_Upgrade);
    Do(u"Melhorar"_s);
    EXPECT_EQ(TheServer.Take<TInventoryKey>(PACKETID_CS_Rune_UpgradeReq).Identifier1, 8u);
    TheServer.Answer(*window, PACKETID_SC_Rune_UpgradeRet, 0);
    EXPECT_EQ(TakeTold(), u"~Melhoria concluída."_s);

    Turn(TProcessorMedal::TAB_Refined);
    Do(u"Refinar"_s);
    EXPECT_EQ(TheServer.Take<TMedalRefineRequest>(PACKETID_CS_Rune_RefinedReq).Kind, quint32(TRefineRequest::KIND_All));
    // The refined attributes come with the answer, and the details must show the new value 17
    // without another request.
    TheServer.Answer(*window, PACKETID_SC_Rune_RefinedRet, 0, TRefinedAttributes{{{2, 17}}});
    Run();
    EXPECT_TRUE(Text("TF_Details").contains(u"17"_s));
}

TEST_F(MedalAndAccessoryTest, AnAccessoryInItsThreeWays) {
    TEquipment* tiara = Wear(14200201, 8);
    AddAttribute(*tiara, 1, 5);
    const auto window = Open<TProcessorWindowAccessoryMain>(u"-Accessory"_s);
    Tick(0); // without materials
    Do(u"Intensificar"_s);
    EXPECT_TRUE(TheServer.Silent()) << "it asks first";
    Agree();
    EXPECT_EQ(TheServer.Take<TAccessoryRequest>(PACKETID_CS_Accessory_Intensity_Req).Option, 1);
    // The answer travels under the same packet number as the request. After the result 0 comes the
    // new level, which is written to the worn item itself.
    TheServer.Answer(*window, PACKETID_SC_Accessory_Intensity_Req, 0, quint32(2));
    EXPECT_EQ(tiara->UpgradingLevel, 2u);
    EXPECT_EQ(TakeTold(), QString());
    EXPECT_TRUE(dynamic_cast<TimelineClip&>(Part("MC_Success")).IsPlaying()) << "he sees that it has worked";
    // Lets the success animation play on before the window is run and its button checked.
    Frames(8);
    Run();
    EXPECT_FALSE(Part("BTN_Work_0").Visible()) << "the table goes no further";

    Turn(TProcessorWindowAccessoryMain::TAB_Change);
    Do(u"Trocar"_s);
    EXPECT_EQ(TheServer.Take<TInventoryKey>(PACKETID_CS_Accessory_Change_Req).Identifier1, 8u);
    TheServer.Answer(*window, PACKETID_SC_Accessory_Change_Req, 7);
    EXPECT_EQ(TakeTold(), u"!Error Code: 7"_s);

    Turn(TProcessorWindowAccessoryMain::TAB_LingZhu);
    Do(u"Engastar"_s);
    EXPECT_EQ(TheServer.Take<TAccessoryRequest>(PACKETID_CS_Accessory_LingZhu_Req).Option, 0);
    // The number after the result is the value gained, shown with a plus sign in the details.
    TheServer.Answer(*window, PACKETID_SC_Accessory_LingZhu_Req, 0, quint32(33));
    Run();
    EXPECT_TRUE(Text("TF_Details").contains(u"+33"_s));
}
} // namespace
