/*
 * Takes the daily tasks through their life: accepted, counted, finished, given up or replaced, and
 * the points turned into rewards. The constructor opens the window and answers its first request,
 * so the tests start with three open tasks and 30 points. From there each server answer changes
 * the state that buttons, messages and the glowing icon are read from, and the steps of a test
 * build on one another.
 */
#include "Processors/Game/Lobby/Daily/DailyQuest/TProcessorDailyQuest.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/THero.h"
#include "Logics/DailyTask/TDailytask.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/SignInRows.h"
#include "Logics/TLogicsCore.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorDailyQuestTest : Lobby {
    TProcessorDailyQuestTest() {
        AddTable<TArticle>(u"Article"_s);
        AddTable<TDailyTask>(u"DailyTask"_s);
        AddTable<TDailyAward>(u"DailyAward"_s);
        // Keeps only the latest state of the icon's effect.
        Parameters->CheckIconEffect = [this](quint32, quint32, bool on) { Glows = on; };
        Window = Open<TProcessorDailyQuest>(u"-DailyQuest"_s);
        TheServer.Take(PACKETID_CS_DailyTask_InfoReq);
        State.Points = 30;
        State.FreshCount = 1;
        State.Tasks = {{1}, {2}, {3}};
        TheServer.Answer(*Window, PACKETID_SC_DailyTask_InfoRet, 0, State);
    }
    TDailytaskState State;
    Ref<TProcessorDailyQuest> Window;
    bool Glows = false;
};

TEST_F(TProcessorDailyQuestTest, OneTaskAtATimeForPoints) {
    // Three tasks fill rows 0 to 2, so the fourth row stays hidden.
    EXPECT_FALSE(Part("MC_Task_3").Visible());
    Click("MC_Task_0/Btn_Accept");
    const auto request = TheServer.Take<TDailyTaskRequest>(PACKETID_CS_DailyTask_TaskReq);
    EXPECT_EQ(request.Task, 1u);
    EXPECT_EQ(request.Action, TDailytask::ACTION_Accept);
    // After the error come the task and what happened to it: 1 is accepted, 2 given up, 3
    // finished, and 4 finished at once.
    TheServer.Answer(*Window, PACKETID_SC_DailyTask_TaskRet, 0, 1u, quint8(1));
    EXPECT_EQ(TakeTold(), u"~Tarefa aceita."_s);
    EXPECT_FALSE(Part("MC_Task_1/Btn_Accept").Visible());
    // The task needs 3, so at 2 there is nothing to fetch and the icon stays dark.
    TheServer.Answer(*Window, PACKETID_SC_DailyTask_FinishCountRet, quint8(2));
    EXPECT_FALSE(Glows);
    TheServer.Answer(*Window, PACKETID_SC_DailyTask_FinishCountRet, quint8(3));
    EXPECT_TRUE(Glows);
    EXPECT_TRUE(Part("MC_Task_0/Btn_Finish").Visible());
    TheServer.Answer(*Window, PACKETID_SC_DailyTask_TaskRet, 0, 1u, quint8(3)); // the one that is done
    // Three messages come in a fixed order: the completion, the reward and the points, which rise
    // from 30 to 40.
    EXPECT_EQ(TakeTold(), u"~Tarefa concluída!"_s);
    EXPECT_TRUE(TakeTold().endsWith(u"+10"_s));
    EXPECT_EQ(TakeTold(), u"~Pontos do dia +10"_s);
    EXPECT_EQ(Text("TF_Points"), u"40"_s);
    EXPECT_FALSE(Glows);
    EXPECT_TRUE(Part("MC_Task_1/Btn_Accept").Visible()) << "on to the next";
    // A failed answer ends after the task's number, and task 7 must not become the current one.
    TheServer.Answer(*Window, PACKETID_SC_DailyTask_TaskRet, 9, 7u);
    EXPECT_EQ(SLogicsCore->Character()->DailyTask()->CurrentID, 0u);

    TheServer.Answer(*Window, PACKETID_SC_DailyTask_TaskRet, 0, 2u, quint8(1));
    Told.clear();
    // With 0 as its number, the reward has to come from the task that was accepted just before.
    TheServer.Answer(*Window, PACKETID_SC_DailyTask_TaskRet, 0, 0u, quint8(4)); // at once; it says no number
    TakeTold();
    EXPECT_TRUE(TakeTold().endsWith(u"+10"_s));

    TheServer.Answer(*Window, PACKETID_SC_DailyTask_TaskRet, 0, 3u, quint8(1));
    TheServer.Answer(*Window, PACKETID_SC_DailyTask_TaskRet, 0, 3u, quint8(2)); // given up
    EXPECT_TRUE(Part("MC_Task_2/Btn_Accept").Visible());
}

TEST_F(TProcessorDailyQuestTest, NewTasksCanBeAccepted) {
    TheServer.Answer(*Window, PACKETID_SC_DailyTask_TaskRet, 0, 1u, quint8(1));
    // A new list that still holds the current task leaves it running. The next one, with 4 and 5,
    // doesn't hold task 1, so he is free to accept again.
    TheServer.Answer(*Window, PACKETID_SC_DailyTask_FreshRet, 0, quint16(0), QList<TQuestDaily>{{1}, {5}});
    EXPECT_FALSE(Part("MC_Task_1/Btn_Accept").Visible()) << "he goes on with the first";
    TheServer.Answer(*Window, PACKETID_SC_DailyTask_FreshRet, 0, quint16(0), QList<TQuestDaily>{{4}, {5}});
    EXPECT_TRUE(Part("MC_Task_1/Btn_Accept").Visible());
}

TEST_F(TProcessorDailyQuestTest, ANewDayIsAskedFor) {
    const auto hero = Create<THero>();
    hero->Level = 2;
    SLogicsCore->Character()->Heros.Add(hero);
    // The state has already been answered in the constructor, and still the request has to go out
    // again.
    Window->InfoReq();
    TheServer.Take(PACKETID_CS_DailyTask_InfoReq);
}

TEST_F(TProcessorDailyQuestTest, PointsBringRewards) {
    // 30 points are enough for the first reward only. This click comes first, so a request of its
    // own would be the one taken below.
    Click("MC_Award_1/Btn_Get"); // too few points
    Click("MC_Award_0/Btn_Get");
    EXPECT_EQ(TheServer.Take<quint8>(PACKETID_CS_DailyTask_RewardReq), 0);
    EXPECT_TRUE(TheServer.Silent());
    TheServer.Answer(*Window, PACKETID_SC_DailyTask_RewardRet, 0, quint16(1));
    EXPECT_TRUE(TakeTold().endsWith(u"*20"_s));
    Click("MC_Award_0/Btn_Get");
    EXPECT_TRUE(TheServer.Silent());
    EXPECT_FALSE(Part("MC_Double").Visible());
    // The same state with the double flag; the amount is then told with *2 behind it.
    State.IsDouble = true;
    TheServer.Answer(*Window, PACKETID_SC_DailyTask_InfoRet, 0, State);
    EXPECT_TRUE(Part("MC_Double").Visible());
    Click("MC_Award_0/Btn_Get");
    TheServer.Answer(*Window, PACKETID_SC_DailyTask_RewardRet, 0, quint16(1));
    EXPECT_TRUE(TakeTold().endsWith(u"*20*2"_s));
}
} // namespace
