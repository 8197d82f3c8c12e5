/*
 * Checks the war's entry window against the calendar, the player's own standing and his fight
 * reports, then follows it into the result window with its bets and deployments. The fixture sets
 * the limits and texts, puts the clock on a day when entering is open, and drops what the opening
 * has sent. The tests then feed whole tables through Tell and read the buttons, texts and requests
 * that follow.
 */
#include "Processors/Game/Lobby/Ladders/KingWar/TProcessorKingWar.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Rows.h"

using namespace CONST_NETWORK;

namespace {
// The window tells by the player's number whether he has signed up: with 0 on day 16 he still may,
// with this number he no longer can.
constexpr quint32 SIGNED_UP = 1;

struct TProcessorKingWarTest : Lobby {
    TProcessorKingWarTest() {
        AddRow<TConfigValue>(CONST_CONFIGVALUE::KingBattle)->Value = 3;
        AddRow<TSystemLanguage>(CONST_SYSTEMLANGUAGE::STRING_Kingwar_02)->Desc = u"left: %0"_s;
        // The lobby reports the glow of the icon through this callback, so the tests see it
        // without the bars.
        Parameters->CheckIconEffect = [this](auto, auto, bool on) { IconGlows = on; };
        Parameters->CoerceProperties(nullptr, Root);
        // Day 8 lies between 4 and 15, when BTN_Enter is on; Enter depends on it.
        ItIs(8);
        Window = Open<TProcessorKingWar>(u"-KingWar"_s);
        TheServer.Forget();
    }
    // Days count from 1, so day 1 adds nothing and day 16 adds 15 * 86400 seconds. Both time zones
    // are made equal, as a difference between them could shift the day.
    static void ItIs(int day, int minutesAfterFive = 0) {
        STimingCore->SetServerTimezoneOffset(STimingCore->ClientTimezoneOffset());
        STimingCore->SetServerTime(quint32(1767268800 + (day - 1) * 86400 + 5 * 3600 + minutesAfterFive * 60));
    }
    void Tell(const TPVPKingTop32& war) { TheServer.Answer(*Window, PACKETID_SC_KingWar_Top32_Ret, 0, war); }
    bool Enabled(const QString& button) { return dynamic_cast<TimelineClip&>(Part(button)).ButtonMode(); }
    // The result is a window of its own, which opens as this one closes; later clicks go to its
    // parts.
    void Enter() {
        Click("BTN_Enter");
        Follow<TProcessorWindowKingWarResult>();
    }
    Ref<TProcessorKingWar> Window;
    bool IconGlows = false;
};

TPVPKingPlayer Fighter(quint32 number, quint32 group) {
    return {.Who = {1, 1, number, u"P%1"_s.arg(number)}, .Group = group};
}

TEST_F(TProcessorKingWarTest, FollowsTheCalendar) {
    struct TCase {
        int Day, Minutes;
        quint32 Uid;
        bool SignUp, Enter;
    };
    // A minute past five ends a phase: on day 2 the sign-up is open at 0 minutes and closed at 1,
    // and on day 4 entering opens in the same way. The second war begins on day 16 and repeats
    // this 15 days later, so 17 matches 2 and 19 matches 4. On day 31 entering is still open.
    for (const TCase& each : {TCase{1, 0, 0, true, false},
                              {2, 0, 0, true, false},
                              {2, 1, 0, false, false},
                              {3, 0, 0, false, false},
                              {4, 0, 0, false, false},
                              {4, 1, 0, false, true},
                              {15, 0, 0, false, true},
                              {16, 0, 0, true, false},
                              {16, 0, SIGNED_UP, false, false},
                              {17, 1, 0, false, false},
                              {19, 1, 0, false, true},
                              {31, 0, 0, false, true}}) {
        ItIs(each.Day, each.Minutes);
        // Mounted and answered anew for each case, because the buttons depend on the day as well
        // as on the player's number.
        Window->Unmount();
        Window->Mount();
        Tell({.Self = Fighter(each.Uid, 0)});
        EXPECT_EQ(Enabled("BTN_SignUp"), each.SignUp) << each.Day;
        EXPECT_EQ(IconGlows, each.SignUp) << each.Day;
        EXPECT_EQ(Enabled("BTN_Enter"), each.Enter) << each.Day;
    }
}

TEST_F(TProcessorKingWarTest, ShowsWherePlayerStandsUnlessTheServerRefuses) {
    const auto frame = [this] { return dynamic_cast<TimelineClip&>(Part("MC_Result")).CurrentFrame(); };
    // The last pair leaves the clip on frame 2, which lets the refusal below prove that it changes
    // nothing.
    for (const auto& [group, shown] : {std::pair(10u, 1), {7u, 2}, {4u, 3}, {0u, 4}, {9u, 2}}) {
        Tell({.Self = Fighter(SIGNED_UP, group)});
        EXPECT_EQ(frame(), shown) << group;
    }
    AddRow<TErrorCode>(6, R"({"Type":1,"Desc":"later"})");
    TheServer.Answer(*Window, PACKETID_SC_KingWar_Top32_Ret, 6); // with nothing behind it
    EXPECT_EQ(TakeTold(), u"~later"_s);
    EXPECT_EQ(frame(), 2);
}

TEST_F(TProcessorKingWarTest, TellsHisFightsFromHisSide) {
    const TPVPKingName own{1, 1, 7, u"Ana"_s}, other{2, 1, 7, u"<b>Ren"_s}; // the same number on another platform
    TPVPKingPlayer self{.Who = own};
    // The third value tells who won: 0 the first name, 1 the second. In the first report that is
    // the other one, hence a defeat; in the second it is the player, though he is named second.
    // The name after the colon is the winner's, and its "<b>" stays plain text.
    self.PVPKingReports = {{own, other, 1, 0}, {other, own, 1, 1}, {own, other, 0, 2}};
    Tell({.Self = self});
    Click("Btn_Report");
    EXPECT_TRUE(Text("fightReport/TF_Report_0").startsWith(u"Derrota: <b>Ren"_s));
    EXPECT_TRUE(Text("fightReport/TF_Report_1").startsWith(u"Vitória: Ana"_s));
    EXPECT_TRUE(Text("fightReport/TF_Report_2").startsWith(u"Vitória: Ana"_s));
}

TEST_F(TProcessorKingWarTest, TheLast32StayOpenForBetsAndDeployments) {
    TPVPKingTop32 war{.Self = Fighter(1, 3), .UseCount = 3};
    // Odd numbers are in group 3 and have won, even ones in group 2 are out.
    for (quint32 i = 1; i <= 32; ++i) war.Players += Fighter(i, i % 2 == 1 ? 3 : 2); // the first round is over
    Tell(war);
    Enter();
    EXPECT_EQ(Closed, 1);
    // Places 0 to 31 hold the first round in order, so place 3 is P4. The 16 winners follow from
    // place 32 on: P1, then P3 at 33. Place 48 would begin the round after that, which nobody has
    // reached.
    EXPECT_EQ(Text("MC_Place_3/TF_Name"), u"P4"_s);
    EXPECT_EQ(Text("MC_Place_33/TF_Name"), u"P3"_s);
    EXPECT_EQ(Text("MC_Place_48/TF_Name"), u""_s);
    TheServer.Forget();

    Click("BTN_Submit");
    // The configured 3 less the UseCount of 3 leaves 0.
    EXPECT_EQ(Agree(), u"left: 0"_s);
    TheServer.Take(PACKETID_CS_KingWar_Apply_Req);
    TheServer.Answer(*Window, PACKETID_SC_KingWar_Apply_Ret, 0);
    // An accepted deployment makes the window ask for the table again.
    TheServer.Take(PACKETID_CS_KingWar_Top32_Req);

    Click("MC_Place_3/MC_Back"); // he is out
    EXPECT_TRUE(TheServer.Silent());
    Click("MC_Place_33/MC_Back");
    Agree();
    EXPECT_EQ(TheServer.Take<TPVPKingName>(PACKETID_CS_KingWar_Bet_Req).UserID, 3u);
    // Index 2 is P3, the same player as on place 33.
    war.Bets = {{war.Players[2].Who, 1}};
    Tell(war);
    Click("MC_Place_33/MC_Back"); // he has bet on him
    EXPECT_TRUE(TheServer.Silent());
    SLobbyNews->Day.Tell(); // and brings the next round
    TheServer.Take(PACKETID_CS_KingWar_Top32_Req);
}
} // namespace
