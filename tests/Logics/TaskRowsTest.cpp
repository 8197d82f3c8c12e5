/*
 * Checks how TTask::Derive() turns the JSON texts Rewards, Complete and Content into a reward list
 * and three numbers. Complete and Content may be empty, but Rewards must have its list, or
 * Derive() throws Failure.
 */
#include "Logics/DatebaseVO/VO/TaskRows.h"

#include "Game.h"

namespace {
using TaskRowsTest = Game;

TEST_F(TaskRowsTest, ATaskTellsWhomToDefeatAndHowOften) {
    const struct {
        QString Complete, Content;
        qint32 CampId, NeedKillTime, InitKillTime;
    } cases[] = {
        {u""_s, u""_s, 0, 0, 0},
        {uR"({"level":3})"_s, uR"({"task":null})"_s, 0, 0, 0},
        {uR"({"task":[{"campId":12,"value":"30"},{"campId":13}]})"_s, uR"({"task":[{"init":4}]})"_s, 12, 30, 4},
    };
    // In the last case only the first task counts, so the camp is 12 and not 13, and the text "30"
    // becomes the number 30.
    for (const auto& [complete, content, camp, need, init] : cases) {
        TTask task;
        task.Rewards = uR"({"rewards":[{"type":4,"code":1001,"amount":5}]})"_s;
        task.Complete = complete;
        task.Content = content;
        task.Derive();
        EXPECT_EQ(task.TaskRewards.size(), 1);
        EXPECT_EQ(task.CampId, camp);
        EXPECT_EQ(task.NeedKillTime, need);
        EXPECT_EQ(task.InitKillTime, init);
    }
}

TEST_F(TaskRowsTest, ATaskWithoutItsListsIsBroken) {
    TTask task;
    task.Rewards = uR"({"award":[]})"_s;
    EXPECT_THROW(task.Derive(), Failure);
    task.Rewards = uR"({"rewards":[]})"_s;
    EXPECT_NO_THROW(task.Derive());
    // An empty task list is not the same as a missing one, which gives zeros.
    task.Complete = uR"({"task":[]})"_s;
    EXPECT_THROW(task.Derive(), Failure);
}
} // namespace
