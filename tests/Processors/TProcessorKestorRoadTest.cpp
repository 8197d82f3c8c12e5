/*
 * Follows the growth road from its tasks and reward boxes to the obligatory courses and the small
 * tip that leads to a task. The windows and the tests share the KestorRoadData of SLogicsCore:
 * replies write into it, and the texts, the icon's glow and the tip are read from it. Most tests
 * answer the window's requests by hand, while the last one checks the data without any window.
 */
#include "Processors/Game/Lobby/Daily/KestorRoad/TProcessorKestorRoad.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/GrowthRoadRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Daily/KestorRoad/TProcessorPopKestorRoad.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorKestorRoadTest : Lobby {
    TProcessorKestorRoadTest() {
        AddTable<TArticle>(u"Article"_s);
        AddTable<TKestorRoadTask>(u"KestorRoadTask"_s);
        AddTable<TKestorRoadPackage>(u"KestorRoadPackage"_s);
        AddTable<TKestorRoadDayTask>(u"KestorRoadDayTask"_s);
        // Remembers just the latest state for the activity icon, as other positions may report
        // through the same callback.
        Parameters->CheckIconEffect = [this](quint32 position, quint32, bool on) {
            if (position == CONST_SHORTCUTS::POSITION_Activity) Glows = on;
        };
        SLogicsCore->Character()->RoleSencePosition = CONST_COMMON::SCENEPOSITION_MAINCITY;
        SLogicsCore->Character()->VipData.VipLevel = 1;
    }
    bool Glows = false;
};

TEST_F(TProcessorKestorRoadTest, ARewardIsClaimedOnce) {
    const auto window = Open<TProcessorKestorRoad>(u"-KestorRoad"_s);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_KestorRoad_TaskDataReq), 1001u);
    using M = TKestorRoadMission;
    TheServer.Answer(*window, PACKETID_SC_KestorRoad_TaskDataRet, 0,
                     TKestorRoadGroup{1001, {{1, M::TASK_FINISH, 1}, {2, M::TASK_Going, 0}}, {0, 1}, 7});
    TheServer.Answer(*window, PACKETID_SC_KestorRoad_LoadTaskRet, 1u, 1u, qint8(2), quint16(1), qint8(1), qint8(0));
    EXPECT_TRUE(Glows);
    Run();
    Click("MC_Panel0/mc_list/0/MC_Normal/Btn_Get");
    EXPECT_EQ(TheServer.Take<TObligatoryCourses>(PACKETID_CS_KestorRoad_GetRewardReq).KestorRoadDayId, 1u);
    TheServer.Answer(*window, PACKETID_SC_KestorRoad_GetRewardRet, 0, 1u, 0u);
    EXPECT_TRUE(TakeTold().startsWith(u"~Recompensa recebida!\nPrata*500\n"));
    // A claimed reward can change which task is next, so the window asks for it anew.
    TheServer.Take(PACKETID_CS_KestorRoad_LoadTaskReq);
    Click("MC_Panel0/mc_list/0/MC_Normal/Btn_Get"); // taken
    EXPECT_TRUE(TheServer.Silent());
    TheServer.Answer(*window, PACKETID_SC_KestorRoad_GetRewardRet, 0, 1u, 1u);
    TheServer.Answer(*window, PACKETID_SC_KestorRoad_LoadTaskRet, 2u, 0u, qint8(1), quint16(0));
    EXPECT_FALSE(Glows);
    // The group knows two boxes, with counts 0 and 1. Box 9 lies beyond them, so the reply must
    // neither change a count nor lengthen the list.
    TheServer.Answer(*window, PACKETID_SC_KestorRoad_BuyRet, 0, 1001u, qint8(9)); // no such box
    EXPECT_EQ(SLogicsCore->KestorRoadData()->GetGroupByID(1001)->BuyCount, QList<quint8>({0, 1}));
}

TEST_F(TProcessorKestorRoadTest, ABoxSaysWhatSellsIt) {
    const auto hero = Create<THero>();
    SLogicsCore->Character()->Heros.Add(hero);
    hero->Level = 0;
    SLogicsCore->Character()->VipData.VipLevel = 0;
    const auto window = Open<TProcessorKestorRoad>(u"-KestorRoad"_s);
    // The caption names the first condition that isn't met: the level comes before the VIP rank,
    // and the box can be bought once both are reached. The window sees neither change by itself,
    // so the VIP news is told after each to make it draw again.
    EXPECT_EQ(Text("MC_Panel0/MC_Box1/Btn_Buy/Caption"), u"Nv. 1"_s);
    hero->Level = 1;
    SLobbyNews->Vip.Tell();
    EXPECT_EQ(Text("MC_Panel0/MC_Box1/Btn_Buy/Caption"), u"Com VIP 1"_s);
    SLogicsCore->Character()->VipData.VipLevel = 1;
    SLobbyNews->Vip.Tell();
    EXPECT_EQ(Text("MC_Panel0/MC_Box1/Btn_Buy/Caption"), u"Comprar"_s);
}

TEST_F(TProcessorKestorRoadTest, TheCoursesHaveTheirOwnIcon) {
    const auto window = Open<TProcessorKestorRoad>(u"-KestorRoad"_s);
    window->Unmount();
    // The pressed icon is remembered until the next mount, which opens the courses instead of the
    // tasks. It holds for one mount: the later one, without a press, shows the first panel again.
    window->ShortcutPressed(CONST_SHORTCUTS::POSITION_AvatarIcons, CONST_SHORTCUTS::TYPE_AvatarIcon_ObligatoryCourses);
    window->Mount(MountArguments(0));
    EXPECT_TRUE(Part("MC_Panel1").Visible());
    TheServer.Answer(*window, PACKETID_SC_KestorRoad_ObligatoryCoursesRet, 0,
                     QList<TObligatoryCourses>{{1, 2}, {2, 0}});
    EXPECT_TRUE(Missed.contains(u"TProcessorShortcuts"_s)) << "the icon counts them";
    window->Unmount();
    window->Mount(MountArguments(0));
    EXPECT_TRUE(Part("MC_Panel0").Visible());
}

TEST_F(TProcessorKestorRoadTest, TheTipLeadsToItsTask) {
    TKestorRoadData& data = *SLogicsCore->KestorRoadData();
    const auto tip = Create<TProcessorPopKestorRoad>(Root.Get(), Parameters.Get());
    QByteArray way;
    Parameters->OnOpen = [&](const QString&, const QByteArray& arguments) { way = arguments; };
    // The tip isn't opened as a window here, so its ResourcesProcess has to be called by hand
    // after every frame.
    const auto run = [&](int frames) {
        for (int i = 0; i < frames; ++i) {
            Frames();
            tip->ResourcesProcess();
        }
    };
    run(8);
    tip->SetViewVisible(true);
    // Being allowed to show isn't enough: without a task to point to, the tip stays hidden.
    EXPECT_FALSE(tip->ChildAt(0)->Visible());
    data.HoldMission(3).MissionStatus = TKestorRoadMission::TASK_FINISH;
    data.CurrShowTaskId = 3;
    tip->Show();
    run(30);
    Click(*FindPart(tip.Get(), u"MC_View"_s));
    // The click opens the road with the tab, 1002 and the mission 3 as its arguments, so the
    // window can go straight to that task.
    EXPECT_EQ(way, MountArguments(quint32(TProcessorKestorRoad::TAB_TYPE_Kestor_ROAD), 1002u, 3u));
    tip->SetViewVisible(false);
    EXPECT_FALSE(tip->ChildAt(0)->Visible());
}

TEST_F(TProcessorKestorRoadTest, TheHostingPageHearsOfOpenCourses) {
    TKestorRoadData& data = *SLogicsCore->KestorRoadData();
    // Course 2 has nothing left, and 77 has no line in the text. The expected 2 is not the plain
    // sum of the three counts, which would be 3.
    data.Courses = {{1, 2}, {2, 0}, {77, 1}};
    EXPECT_EQ(data.GetObligatoryCoursesCount(), 2u);
    EXPECT_EQ(data.ObligatoryCoursesFormatToString(), u"1. Ronda diária (2)\r\n"_s);
}
} // namespace
