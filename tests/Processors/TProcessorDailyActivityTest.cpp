/*
 * Checks which tab the daily activities open at and where the join button leads. A test sets the
 * statuses on the window, mounts it again so that it chooses anew, and then reads the request that
 * joining sends.
 */
#include "Processors/Game/Lobby/Daily/DailyActivity/TProcessorDailyActivity.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/ActivityRows.h"
#include "Logics/DatebaseVO/VO/SignInRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/VipRows.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_ORGANIZATION.h"
#include "Tables.h"

using namespace CONST_NETWORK;
using namespace CONST_ORGANIZATION;

namespace {
struct TProcessorDailyActivityTest : Lobby {
    TProcessorDailyActivityTest() {
        AddTable<TDailyActivity>(u"DailyActivity"_s);
        AddTable<TVipConfig>(u"VipConfig"_s);
        AddTable<TAutoActivityGain>(u"AutoActivityGain"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        // The own clan; the first request to join has to carry this 2.
        SLogicsCore->Character()->Country = 2;
        Window = Open<TProcessorDailyActivity>(u"-DailyActivity"_s);
    }
    // The tab is chosen while mounting, so a changed status needs this to take effect. The
    // requests of mounting are dropped at the end.
    void Reopen() {
        Window->Unmount();
        Window->Mount();
        Run();
        TheServer.Forget();
    }
    Ref<TProcessorDailyActivity> Window;
};

TEST_F(TProcessorDailyActivityTest, OpensAtWhatCanBeJoinedAndLeadsThere) {
    Window->SetActivityStatus(TYPE_ORGACTIVITY_PELMOR, STATUS_ORGACTIVITY_SignUp);
    Window->SetActivityStatus(TYPE_ORGACTIVITY_TESSAL, STATUS_ORGACTIVITY_Battle);
    Reopen();
    Click(u"btn_join"_s);
    EXPECT_EQ(TheServer.Take<quint8>(PACKETID_CS_Enter_FightPet), 2) << "the own clan's first";

    Window->SetActivityStatus(TYPE_ORGACTIVITY_BRINDELGUARD, STATUS_ORGACTIVITY_Battle);
    Reopen();
    Click(u"mc_tab_0"_s);
    Click(u"btn_join"_s);
    EXPECT_TRUE(TheServer.Silent()) << "his own clan fights";
    // Without a click on a tab, the window now passes over the clan's closed fight and opens at
    // the city's defence.
    Reopen();
    Click(u"btn_join"_s);
    TheServer.Take(PACKETID_CS_Enter_CityDefend);
}
} // namespace
