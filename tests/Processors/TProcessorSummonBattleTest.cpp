/*
 * Clicks through the summon battle window and plays the server's part: a test takes the request
 * that a click has sent, answers it and checks the texts or the next request. Opening the window
 * already asks for page 1, so that request is taken or forgotten before later ones are looked at.
 * The last test needs no window and checks the calculation of the gain.
 */
#include "Processors/Game/Lobby/Ladders/SummonBattle/TProcessorSummonBattle.h"

#include "Lobby.h"
#include "Logics/DatebaseVO/VO/LadderRows.h"
#include "Resources/Strings/STRING_SUMMONBATTLE.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorSummonBattleTest : Lobby {
    TProcessorSummonBattleTest() {
        AddTable<TSummonBattle>(u"SummonBattle"_s);
        Parameters->CoerceProperties(nullptr, Root);
        // Counts the battles that would begin here.
        Parameters->OnInitBattle = [this](auto*) { ++Battles; };
        Plate = Open<TProcessorSummonBattle>(u"-SummonBattle"_s);
    }
    qint32 TakePage() { return TheServer.Take<qint32>(PACKETID_CS_SummonBattle_Field_Req); }
    Ref<TProcessorSummonBattle> Plate;
    int Battles = 0;
};

TEST_F(TProcessorSummonBattleTest, TurnsToAnyPage) {
    const qint32 pages = qint32(AllRows<TSummonBattle>().size());
    EXPECT_EQ(TakePage(), 1);
    EXPECT_FALSE(Part("BTN_Myself").Visible());
    // The number is corrected while it is typed, and nothing is sent until Btn_Page is clicked. An
    // empty field counts as page 1.
    for (const auto& [typed, page] : {std::pair(u"0"_s, 1), {u""_s, 1}, {u"99"_s, pages}}) {
        Type("TF_Page", typed);
        EXPECT_EQ(Text("TF_Page"), QString::number(page));
    }
    EXPECT_TRUE(TheServer.Silent());
    Click("Btn_Page");
    EXPECT_EQ(TakePage(), pages);
    Click("BTN_Prev");
    EXPECT_EQ(TakePage(), pages - 1);
    ClickAgain(Part("BTN_Prev")); // fast
    EXPECT_EQ(TakePage(), pages - 2);
    // MyField gives BTN_Myself its page, 2; before this answer the button was hidden.
    TheServer.Answer(*Plate, PACKETID_SC_SummonBattle_Field_Ret, 0, TSummonBattlePage{.Points = 7, .MyField = 2});
    EXPECT_EQ(Text("TF_Score"), u"7"_s);
    Click("BTN_Myself");
    EXPECT_EQ(TakePage(), 2);
}

TEST_F(TProcessorSummonBattleTest, TakesAFieldWithAndWithoutABattle) {
    TSummonBattlePage page;
    page.SummonBattleDatas = {{}, {.Holder = 9, .AgentId = 1, .PlayerNick = u"Ren"_s}};
    page.SummonBattleReports = {{.IsWin = true, .PlayerNick = u"<b>Ren"_s}};
    TheServer.Answer(*Plate, PACKETID_SC_SummonBattle_Field_Ret, 0, page);
    EXPECT_TRUE(Text("MC_Report/TF_Report_0").contains(u"<b>Ren"_s)); // a name, not a mark
    TheServer.Forget();
    // The empty page makes the window ask again but does not wipe what it shows: the click on
    // MC_Field_2 below still finds Holder 9.
    TheServer.Answer(*Plate, PACKETID_SC_SummonBattle_Field_Ret, 0, TSummonBattlePage()); // others have moved
    EXPECT_EQ(TakePage(), 1);

    // The free field comes first, because Battles adds up over both rounds: 0 after it, 1 after
    // the field held by 9.
    for (const quint32 outcome : {TSummonBattleOccupied::OUTCOME_Free, 0u}) {
        // Follow has turned Module to the dialog, so it has to point at the window again before a
        // field is clicked.
        Module = Plate;
        Click(outcome == 0 ? "MC_Field_2" : "MC_Field_1");
        Follow<TWindowSummonBattle>();
        Click("BTN_Occupy");
        const auto wish = TheServer.Take<TSummonBattleOccupy>(PACKETID_CS_SummonBattle_Occupy_Req);
        EXPECT_EQ(wish.Holder, outcome == 0 ? 9 : 0);
        EXPECT_EQ(wish.Field, outcome == 0 ? 2 : 1);
        TheServer.Answer(*Plate, PACKETID_SC_SummonBattle_Occupy_Ret, 0, TSummonBattleOccupied{.Outcome = outcome});
        EXPECT_EQ(Battles, outcome == 0 ? 1 : 0);
        EXPECT_FALSE(Module->Visible());
        EXPECT_EQ(TakePage(), 1);
    }
    Module = Plate;
    Click("MC_Field_1");
    Follow<TWindowSummonBattle>();
    Click("BTN_Occupy");
    TheServer.Answer(*Plate, PACKETID_SC_SummonBattle_Occupy_Ret, 62); // somebody was faster
    EXPECT_FALSE(Module->Visible());
}

TEST_F(TProcessorSummonBattleTest, TellsWhatALostFieldHasBrought) {
    TheServer.Forget();
    TheServer.Answer(*Plate, PACKETID_SC_SummonBattle_Finish_Ret, TSummonBattleFinished{3661, 250}); // nobody has asked
    EXPECT_EQ(TakePage(), 1);
    EXPECT_TRUE(Shown<TUIWindowInformationNew>());
}

TEST_F(TProcessorSummonBattleTest, AlliesAddToTheGain) {
    const auto value = [](const char* json) { return Value::FromJson(QByteArray(json)); };
    const TSummonBattleGain gain{value("[[1,3],[4,6]]"), value("[[2,10],[4,20]]"), value("[[1,2],[3]]")};
    const QList<TSummonBattleData> page{{.AgentId = 1}, {.AgentId = 2}, {.AgentId = 3}, {}, {.AgentId = 5}};
    EXPECT_EQ(gain.Allies(page, 1), 2);
    EXPECT_EQ(gain.Allies(page, 5), 1);
    EXPECT_EQ(gain.Allies(page, 0), 0);
    EXPECT_DOUBLE_EQ(gain.PerMinute(3, 3), 3.3);
    EXPECT_DOUBLE_EQ(gain.PerMinute(4, 1), 6);
}
} // namespace
