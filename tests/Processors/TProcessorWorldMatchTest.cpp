/*
 * Drives the world match window against a test server: the days that let a player in, what a
 * challenge sends, how extra challenges are sold and how the streak window marks a waiting gift.
 * The fixture puts rows, gold and callbacks in place, opens the window and then forgets what it
 * sent, so a test sees just its own traffic. A test feeds an answer, clicks, takes the resulting
 * packet and answers that too; the callbacks leave their traces in Battles and IconGlows.
 */
#include "Processors/Game/Lobby/Ladders/WorldMatch/TProcessorWorldMatch.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Processors/Game/Lobby/Ladders/WorldMatch/TProcessorWorldMatchStreak.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Rows.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorWorldMatchTest : Lobby {
    TProcessorWorldMatchTest() {
        // Two prices mean that two extra challenges can be sold; the sales test relies on there
        // being no third.
        AddRow<TConfigValue>(CONST_CONFIGVALUE::WorldMatch_AddCost)->Value = Value::Items{10, 20};
        AddRow<TSystemLanguage>(CONST_SYSTEMLANGUAGE::STRING_WorldMatch_02)->Desc = u"no more"_s;
        AddRow<TSystemLanguage>(CONST_SYSTEMLANGUAGE::STRING_WorldMatch_03)->Desc = u"closed"_s;
        AddRow<TGlobalArena>(1, R"({"From":1,"To":9,"Quality":4,"Battletype":1})");
        AddRow<TGlobalArena>(2, R"({"From":1,"To":9,"Quality":3,"Battletype":2})");
        SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 100);
        Parameters->OnInitBattle = [this](auto*) { ++Battles; };
        Parameters->CheckIconEffect = [this](auto, auto, bool on) { IconGlows = on; };
        LoadModules(u"-Heros"_s);
        LoadModules(u"-Ladders"_s);
        Plate = Open<TProcessorWorldMatch>(u"-WorldMatch"_s);
        TheServer.Forget();
    }
    static void ItIsDay(int day) {
        // Server and client share one offset, so the time zone of the machine cannot pull their
        // calendars apart.
        STimingCore->SetServerTimezoneOffset(STimingCore->ClientTimezoneOffset());
        // Day 13, for example, is the first noon plus 12 * 86400 = 1036800 seconds.
        STimingCore->SetServerTime(quint32(1767268800 + (day - 1) * 86400)); // from noon of January the 1st, 2026
    }
    Ref<TProcessorWorldMatch> Plate;
    int Battles = 0;
    bool IconGlows = false;
};

Ref<TWorldMatchPlayerInfo> Rival(quint32 identifier) {
    const auto rival = Create<TWorldMatchPlayerInfo>();
    rival->Identifier0 = 7;
    rival->Identifier1 = identifier;
    rival->PlayerName = u"Ana"_s;
    return rival;
}

TEST_F(TProcessorWorldMatchTest, FollowsTheCalendar) {
    for (const auto& [day, open, reward] : {std::tuple(1, false, false),
                                            {2, true, false},
                                            {13, true, true},
                                            {14, false, false},
                                            {17, true, false},
                                            {28, true, true},
                                            {29, false, false}}) {
        ItIsDay(day);
        EXPECT_EQ(Plate->IfEnterWorldMatch(), open) << day;
        EXPECT_EQ(TakeTold(), open ? u""_s : u"~closed"_s);
        // The order matters: on a reward day condition 1 lights the icon, and 2, whose lowest bit
        // is clear, must put it out again.
        for (const qint32 condition : {1, 2}) { // only its lowest bit counts
            TheServer.Answer(*Plate, PACKETID_SC_WorldMatch_UserInfo, TWorldMatchRivals{4, condition, {}});
            EXPECT_EQ(IconGlows, reward && condition == 1) << day;
        }
    }
}

TEST_F(TProcessorWorldMatchTest, ChallengesWhoeverStandsThere) {
    // The parts count from 0, so two rivals fill places 0 and 1 and MC_Hero_2 stays hidden. A
    // click on MC_Hero_1 must therefore challenge the rival whose Identifier1 is 2.
    TheServer.Answer(*Plate, PACKETID_SC_WorldMatch_UserInfo, TWorldMatchRivals{4, 0, {Rival(1), Rival(2)}});
    EXPECT_TRUE(Part("MC_Hero_1").Visible());
    EXPECT_FALSE(Part("MC_Hero_2").Visible());
    EXPECT_EQ(dynamic_cast<TimelineClip&>(Part("btn_getReward/mc_box")).CurrentFrame(), 3); // of the lower tier
    Click("MC_Hero_1/MC_Role");
    // The click only raises a question; the challenge goes out once that is closed, and the battle
    // begins after the server answers 0.
    EXPECT_TRUE(TheServer.Silent());
    Question()->NCButtonCloseOnClick();
    EXPECT_EQ(TheServer.Take<TWorldMatchChallenge>(PACKETID_CS_WorldMatch_Battle).Identifier1, 2u);
    TheServer.Answer(*Plate, PACKETID_SC_WorldMatch_Battle, 0);
    EXPECT_EQ(Battles, 1);
}

TEST_F(TProcessorWorldMatchTest, SellsAsManyChallengesAsHaveAPrice) {
    // One extra is sold already, so the second price, 20, is due and the 100 gold covers it. The
    // answer raises the count to 2, as many as there are prices, so the next click brings a
    // message and no packet.
    TheServer.Answer(*Plate, PACKETID_SC_WorldMatch_Info, TWorldMatchInfo{.CurTimes = 3, .AddCount = 1});
    Click("MC_BasicInfo/btn_addCurTimes");
    EXPECT_TRUE(TheServer.Silent());
    Agree();
    TheServer.Take(PACKETID_CS_WorldMatch_AddCount);
    TheServer.Answer(*Plate, PACKETID_SC_WorldMatch_AddCount, 0, TWorldMatchTimes{4, 2});
    EXPECT_EQ(Text("MC_BasicInfo/TF_CurTimes"), u"4"_s);
    Click("MC_BasicInfo/btn_addCurTimes");
    EXPECT_EQ(TakeTold(), u"~no more"_s);
    EXPECT_TRUE(TheServer.Silent());
}

TEST_F(TProcessorWorldMatchTest, TheGiftsForStreaksSayWhetherOneWaits) {
    const auto window = Create<TProcessorWorldMatchStreak>(Root.Get(), Parameters.Get());
    Neighbours[ClassName<TProcessorWorldMatch>()] = Plate;
    // Fetched while the main window is still the current one; after Module is switched, the paths
    // lead into the streak window.
    DisplayNode& button = Part("BTN_gotoward");
    const auto waits = [&] { return !button.Filters().isEmpty(); };
    constexpr qint32 taken = TWorldMatchStreak::GIFT_Taken, open = TWorldMatchStreak::GIFT_Waits;
    // Only the second entry has a gift open, so fetching that single one must clear the mark.
    const QList<TWorldMatchStreak> gifts{{1, taken, taken, 0}, {2, taken, open, 1}};
    TheServer.Answer(*window, PACKETID_SC_WorldMatchStreak_Info, gifts); // before it was ever opened
    EXPECT_TRUE(waits());

    Module = window;
    window->Mount();
    // At most ten turns, so that resources which fail to load make the test fail instead of hang.
    for (int i = 0; i < 10 && !window->IsResourcesLoadCompleted(); ++i) Run();
    Run();
    TheServer.Answer(*window, PACKETID_SC_WorldMatchStreak_Info, gifts);
    TheServer.Forget();
    Click("MC_List/0/BTN_TopReward"); // taken
    EXPECT_TRUE(TheServer.Silent());
    Click("MC_List/1/BTN_TopReward");
    EXPECT_EQ(TheServer.Take<TWorldMatchGift>(PACKETID_CS_WorldMatchStreak_Reward).Identifier, 2);
    TheServer.Answer(*window, PACKETID_SC_WorldMatchStreak_Reward, 0, TWorldMatchGift{TWorldMatchGift::GIFTS_TOPUP, 2});
    EXPECT_FALSE(waits());
}
} // namespace
