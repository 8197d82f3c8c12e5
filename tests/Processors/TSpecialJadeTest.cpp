/*
 * Takes the jade window through feeding, evolving and its last level. The window asks for the
 * user's state on opening, which the fixture takes; Load then sets experience and level as the
 * server would. Levels come from the tables, and an evolution is also announced through SLobbyNews
 * to listeners outside the window.
 */
#include "Processors/Game/Lobby/Items/SpecialJade/TSpecialJade.h"

#include "Equipment.h"
#include "Logics/DatebaseVO/VO/JadeRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"

using namespace CONST_NETWORK;

namespace {
struct TSpecialJadeTest : EquipmentWindow {
    TSpecialJadeTest() {
        AddTable<TSpecialStone>(u"SpecialStone"_s);
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        Window = Open<SpecialJade::TSpecialJade>(u"-SpecialJade"_s);
        TheServer.Take(Jade_C2S_Load_User_Req);
    }
    void Load(qint32 experience, qint32 level, qint32 used = 5) {
        TheServer.Answer(*Window, Jade_SC_Load_User_Ret, experience, level, used);
    }
    Ref<SpecialJade::TSpecialJade> Window;
};

TEST_F(TSpecialJadeTest, ItGrowsAndEvolves) {
    Load(60, 68100003);
    EXPECT_EQ(Text("MC_Bar/TF_Exp"), u"60/300"_s);
    EXPECT_EQ(Text("TF_Cur_Value_0"), u"30"_s);
    EXPECT_EQ(Text("TF_Next_Value_4"), u"1%"_s);
    Click("BTN_TYPE_COST3");
    EXPECT_EQ(TheServer.Take<qint32>(Jade_C2S_Level_Up_Req), 3);
    TheServer.Answer(*Window, Jade_SC_Level_Up_Ret, 0, 310, 5);
    // Experience may pass the 300 needed and is shown uncut.
    EXPECT_EQ(Text("MC_Bar/TF_Exp"), u"310/300"_s);
    qint32 seen = 0;
    SLobbyNews->Jade.Hear([&](qint32 level) { seen = level; });
    Click("BTN_Activity");
    TheServer.Take(Jade_C2S_Active_Req);
    // Any result but 0 is a refusal, so listeners must hear nothing until the second answer brings
    // the new level.
    TheServer.Answer(*Window, Jade_SC_Active_Ret, 1);
    EXPECT_EQ(seen, 0);
    TheServer.Answer(*Window, Jade_SC_Active_Ret, 0, 10, 68200001);
    EXPECT_EQ(seen, 68200001);
    EXPECT_EQ(Text("MC_Level_Num"), u"Jade Polido Nv.1"_s);
}

TEST_F(TSpecialJadeTest, AtTheEndNothingComesNext) {
    Load(0, 68100001);
    Click("BTN_PreviewNext");
    EXPECT_EQ(Text("BTN_PreviewNext/txt_preview"), u"Ver o atual"_s);
    // On the last level the values of the next one are empty, and the preview has nothing to
    // switch to.
    Load(0, 68200003);
    EXPECT_TRUE(Part("MC_End").Visible());
    EXPECT_EQ(Text("TF_Next_Value_0"), QString());
    Click("BTN_PreviewNext");
    EXPECT_EQ(Text("BTN_PreviewNext/txt_preview"), u"Sem próxima"_s);
    // An unknown level must leave the former one, Nv.3, on show.
    Load(0, 5); // no such level
    EXPECT_EQ(Text("MC_Level_Num"), u"Jade Polido Nv.3"_s);
}
} // namespace
