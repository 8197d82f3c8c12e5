/*
 * Opens the Jorvane window in the test lobby and plays both sides of the talk: it clicks on parts,
 * takes the requests that go out and answers them as the server would. The fixture adds the tables
 * before it opens the window and takes the first mission request, so a test begins with nothing
 * waiting. One test follows nodes and gates through mission answers, the other a training from its
 * question to the claimed chests.
 */
#include "Processors/Game/Lobby/Growth/Jorvane/TProcessorWindowManJorvane.h"

#include "Lobby.h"
#include "Logics/DatebaseVO/VO/JorvaneRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Resources/Strings/STRING_BASEACTIVITY.h"
#include "Resources/Strings/STRING_JORVANE.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
// Added to a node's number in the mission packet. A gate has six nodes: 6 finishes the first gate,
// and 48 = 8 x 6 finishes MC_Gate7.
constexpr quint32 NODE = 10000000;

struct TProcessorWindowManJorvaneTest : Lobby {
    TProcessorWindowManJorvaneTest() {
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        AddTable<TJorvane_Attr>(u"Jorvane_Attr"_s);
        AddTable<TJorvane_Mission>(u"Jorvane_Mission"_s);
        AddTable<TJorvane_Obtain>(u"Jorvane_Obtain"_s);
        // Set before the window opens, so that a call during opening is heard too. The last value
        // wins.
        Parameters->CheckIconEffect = [this](quint32, quint32, bool on) { Glows = on; };
        Plate = Open<TProcessorWindowManJorvane>(u"-Jorvane"_s);
        TheServer.Take(PACKETID_C2S_Jorvane_Mission);
    }
    Ref<TProcessorWindowManJorvane> Plate;
    bool Glows = false;
};

TEST_F(TProcessorWindowManJorvaneTest, NodesOpenOneAfterTheOther) {
    const auto mission = [this](quint32 points, quint32 runs, quint32 last) {
        TheServer.Answer(*Plate, PACKETID_S2C_Jorvane_Mission, TJorvaneMissionPacket{points, runs, 0, last});
    };
    mission(0, 3, NODE + 6); // the last one of the first gate; more runs than are given
    EXPECT_FALSE(Glows);
    EXPECT_EQ(dynamic_cast<TimelineClip&>(Part(u"MC_OnePanel/MC_Gate1"_s)).CurrentFrame(), 2);
    EXPECT_EQ(dynamic_cast<TimelineClip&>(Part(u"MC_OnePanel/MC_Node0"_s)).CurrentFrame(), 2);
    Run();
    Click(u"MC_OnePanel/MC_Node0"_s);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_C2S_Jorvane_Open_Gates), 10002);
    // After a success the plate asks for the mission again; what it draws next comes from that
    // answer.
    TheServer.Answer(*Plate, PACKETID_S2C_Jorvane_Open_Gates, quint32(0));
    TheServer.Take(PACKETID_C2S_Jorvane_Mission);
    mission(0, 0, NODE + 48); // all are open
    EXPECT_TRUE(Glows);
    EXPECT_EQ(dynamic_cast<TimelineClip&>(Part(u"MC_OnePanel/MC_Gate7"_s)).CurrentFrame(), 2);
    Click(u"MC_OnePanel/MC_Gate0"_s);
    mission(0, 0, NODE + 48); // on a new day
    EXPECT_EQ(dynamic_cast<TimelineClip&>(Part(u"MC_OnePanel/MC_Gate0"_s)).CurrentFrame(), 2);
}

TEST_F(TProcessorWindowManJorvaneTest, TrainingBringsChests) {
    Click(u"MC_OnePanel/BTN_AutoChallengeCopy"_s);
    TheServer.Take(PACKETID_C2S_Jorvane_Mission); // it has the attempts and the prices
    TheServer.Take(PACKETID_C2S_Jorvane_Blast_Award);
    Click(u"MC_TwoPanel/Btn_Train0"_s);
    Agree();
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_C2S_Jorvane_Blast_Cliffs), 1) << "for silver";
    // The first training is still open here. Once this time has gone by, the plate takes a new
    // one.
    Clock::Advance(TQuestions::TIME_Longest); // no answer comes
    Click(u"MC_TwoPanel/Btn_Train2"_s);
    Agree();
    EXPECT_TRUE(TheServer.Silent() && CloseRecharge());
    // The same click failed for want of gold and opened the recharge window; with 1000 it gets as
    // far as the request. Kinds count from 1, so Btn_Train2 sends 3.
    SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 1000);
    Click(u"MC_TwoPanel/Btn_Train2"_s);
    EXPECT_TRUE(TheServer.Silent()) << "it asks first";
    Agree();
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_C2S_Jorvane_Blast_Cliffs), 3);
    // Chest 1 belongs to MC_Chest0 and chest 2 to MC_Chest1, which is shown although nothing is in
    // it.
    TheServer.Answer(*Plate, PACKETID_S2C_Jorvane_Blast_Cliffs, quint32(0),
                     TJorvaneChestsPacket{{{1, {{0, 0, 500}}}, {2, {}}}});
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_JORVANE::str9);
    EXPECT_TRUE(Part(u"MC_TwoPanel/MC_Chest1"_s).Visible());
    EXPECT_FALSE(Part(u"MC_TwoPanel/MC_Chest2"_s).Visible());
    Run();

    Click(u"MC_TwoPanel/Btn_Claim0"_s);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_C2S_Jorvane_Blast_Double), 1);
    // Answers a claim, takes the award request that follows it and returns the message. It is
    // called three times after a single click, as the message depends on the answer alone.
    const auto claimed = [this](quint32 doubled, quint32 kind) {
        TheServer.Answer(*Plate, PACKETID_S2C_Jorvane_Blast_Double, quint32(0), TJorvaneDoublePacket{doubled, kind});
        TheServer.Take(PACKETID_C2S_Jorvane_Blast_Award);
        return TakeTold();
    };
    EXPECT_EQ(claimed(0, 1), u"~"_s + STRING_BASEACTIVITY::FORMAT_GET);
    EXPECT_EQ(claimed(0, 2), u"~"_s + STRING_JORVANE::str11);
    EXPECT_EQ(claimed(1, 3), u"~"_s + STRING_JORVANE::str10);
    // An award answer without chests ends the training and clears the places.
    TheServer.Answer(*Plate, PACKETID_S2C_Jorvane_Blast_Award, TJorvaneAwardPacket{{}, 1, 70});
    EXPECT_EQ(SLogicsCore->JorvaneLogicData()->CurState, TJorvaneLogicData::STATE_None);
    EXPECT_FALSE(Part(u"MC_TwoPanel/MC_Chest0"_s).Visible());
}
} // namespace
