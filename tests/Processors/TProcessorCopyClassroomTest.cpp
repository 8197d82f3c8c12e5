/*
 * Follows a hero's copy from the refusals, through consent and the server's answer, to the end of
 * its time. The window tells the city which shape to show through a signal, and the test listens
 * there and keeps the numbers in order. The counters arrive as posted signals, and the window acts
 * on them as frames run.
 */
#include "Processors/Game/Lobby/Heroes/CopyClassroom/TProcessorCopyClassroom.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Resources/Constants/CONST_COUNTER.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Resources/Strings/STRING_COPYCLASSROOM.h"
#include "Tables.h"

using namespace CONST_NETWORK;
using namespace STRING_COPYCLASSROOM;

namespace {
using TProcessorCopyClassroomTest = Lobby;

TEST_F(TProcessorCopyClassroomTest, FreeCopiesAreSpentBeforePaidOnes) {
    AddTable<TBaseCopyHero>(u"HeroReplacement"_s);
    const auto window = Open<TProcessorCopyClassroom>(u"-CopyClassroom"_s);
    struct TCity : Owner {
        void Look(quint32 hero) { Looks += hero; }
        QList<quint32> Looks;
    } city;
    SLobbyNews->HeroShape.Hear<&TCity::Look>(&city);
    TheServer.Take(PACKETID_CS_CopyHero_LoadingHeroReq);
    // Hero 1 is recruited and hero 2 isn't, so the two cards are refused for different reasons.
    TheServer.Answer(*window, PACKETID_SC_CopyHero_LoadingHeroRet, QList<TCopyHero>{{1, 1, 0}, {2, 0, 0}});

    Click("MC_Cards/MC_Card_1/Btn_Choose");
    EXPECT_EQ(TakeTold(), u"~"_s + FORMAT_NoRecruit);
    Click("MC_Cards/MC_Card_0/Btn_Choose");
    EXPECT_EQ(TakeTold(), u"~"_s + FORMAT_NoCopyHeroCount);

    SLogicsCore->SignalPost(CONST_SIGNAL::SIGNALDESTINATION_COUNTER_CopyClassRoom_Ret, CONST_COUNTER::KEY_CanCopyCount,
                            1);
    Run();
    EXPECT_EQ(Text("TF_Paid"), FORMAT_Paid.Arg(1));
    // Drops what was sent so far, so that the Take below meets the request of this click.
    TheServer.Forget();
    Click("MC_Cards/MC_Card_0/Btn_Choose");
    Agree();
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_CopyHero_CopyingHeroReq), 1u);
    TheServer.Answer(*window, PACKETID_SC_CopyHero_CopyingHeroRet, 0, TCopyHeroRet{0, 1});
    EXPECT_EQ(TakeTold(), u"~"_s + FORMAT_CopyingHeroOK);
    TheServer.Answer(*window, PACKETID_SC_CopyHero_CopyingHeroRet, 0, TCopyHeroRet{0, 0}); // the time is over
    // The first answer puts on the shape of hero 1, and the second takes it off again, which is
    // told as 0.
    EXPECT_EQ(city.Looks, (QList<quint32>{12100001, 0}));
    EXPECT_EQ(Text("TF_Paid"), FORMAT_Paid.Arg(0));

    const auto count = [](quint32 key, qint32 value) {
        SLogicsCore->SignalPost(CONST_SIGNAL::SIGNALDESTINATION_COUNTER_CopyClassRoom_Ret, key, value);
    };
    city.Looks.clear();
    STimingCore->SetServerTime(100);
    count(CONST_COUNTER::KEY_CopyEndTime, 200); // from his last visit
    count(CONST_COUNTER::KEY_CopyHeroCardID, 2);
    Run();
    // The end itself counts as over: at 100 the copy that lasts until 200 is still shown, at 200
    // it is gone.
    STimingCore->SetServerTime(200);
    Run();
    EXPECT_EQ(city.Looks, (QList<quint32>{12100002, 0}));
}
} // namespace
