/*
 * Sends the system activity window its opening periods and its contests and checks what becomes of
 * the window, its tabs and the shared activity state. Time passes only by Clock, with Wait
 * updating the timers second by second, so periods and reloads can be checked without waiting.
 */
#include "Processors/Game/Lobby/Guild/SystemActivity/TProcessorSystemActivity.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/NewActivity/TNewActivityModes.h"
#include "Logics/NewActivity/TSystemActivities.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Resources/Constants/CONST_EVENTBARS.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorSystemActivityTest : Lobby {
    TProcessorSystemActivityTest() { Window = Open<TProcessorSystemActivity>(u"-SystemActivity"_s); }
    // The packet carries the end as a moment of server time, not as a duration.
    void Period(bool open, qint32 seconds) {
        TheServer.Answer(*Window, PACKETID_SC_SystemActivity_OpenActivityRet, quint8(open),
                         qint32(STimingCore->GetServerTick()) + seconds);
    }
    static void Wait(int seconds) {
        while (seconds-- > 0) {
            Clock::Advance(1000);
            STimingCore->Update();
        }
    }
    static bool IsOpen() {
        return SLogicsCore->NewActivityModes()->getActivityStatus(CONST_SHORTCUTS::TYPE_NewActiveList_SystemActivity);
    }
    Ref<TProcessorSystemActivity> Window;
};

TEST_F(TProcessorSystemActivityTest, ItClosesWithItsPeriod) {
    int heard = 0;
    SLobbyNews->Buttons.Hear([&] { ++heard; });
    Period(true, 20);
    Wait(5);
    // Replaces the first end: sent at second 5, it lasts until 65. The window is therefore open at
    // 63, long after the old end at 20, and closed at 67.
    Period(true, 60);
    EXPECT_TRUE(IsOpen());
    Wait(58);
    EXPECT_TRUE(IsOpen());
    EXPECT_EQ(Closed, 0);
    Wait(4);
    EXPECT_FALSE(IsOpen());
    EXPECT_EQ(Closed, 1);
    EXPECT_EQ(heard, 3);
}

TEST_F(TProcessorSystemActivityTest, EachContestHasATab) {
    TheServer.Take(PACKETID_CS_SystemActivity_LoadInfoReq);
    TSystemActivity first, second;
    first.Identify = 1;
    first.ActivityName = u"Defesa"_s;
    second.Identify = 2;
    second.ActivityName = u"Ataque"_s;
    second.ActivityData = {{u"Lua"_s, 6, u"Ana"_s, 2, 1000, 64, 1}};
    TheServer.Answer(*Window, PACKETID_SC_SystemActivity_LoadInfoRet, 0, TSystemActivities{{first, second}});
    EXPECT_EQ(Text("MC_Activity/TF_Name"), u"Defesa"_s);
    // Tabs count from 0, so two contests leave MC_Tab2 hidden.
    EXPECT_FALSE(Part("MC_Tab2").Visible());
    Click("MC_Tab1");
    EXPECT_EQ(Text("MC_Activity/TF_Name"), u"Ataque"_s);
    // The list is loaded anew after five minutes, but no longer once the window is unmounted.
    Clock::Advance(300'000);
    TheServer.Take(PACKETID_CS_SystemActivity_LoadInfoReq);
    Window->Unmount();
    Clock::Advance(300'000);
    EXPECT_TRUE(TheServer.Silent());

    // An answer with an error code leaves the two contests in place.
    TheServer.Answer(*Window, PACKETID_SC_SystemActivity_LoadInfoRet, 3);
    EXPECT_EQ(SLogicsCore->SystemActivities()->SystemActivity.size(), 2);
}
} // namespace
