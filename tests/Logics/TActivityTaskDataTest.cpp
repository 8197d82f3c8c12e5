/*
 * Checks the step from progress to reward for score boxes, tasks and rankings. Scores and
 * requirements are set directly on the logic core's objects, then ChangeStatus turns them into
 * states that the lookups and CheckStatus can be asked about.
 */
#include "Logics/Exercise/TActivityTaskData.h"

#include "Game.h"
#include "Logics/Exercise/Boxes.h"
#include "Logics/Exercise/TActiveRankDatas.h"
#include "Logics/TLogicsCore.h"

namespace {
using TActivityTaskDataTest = Game;

// Builds a box whose Price is the score it asks for.
Ref<TBaseBox> Box(qint32 price, qint32 status) {
    const auto box = Create<TBaseBox>();
    box->Price = price;
    box->Status = status;
    return box;
}

TEST_F(TActivityTaskDataTest, TheScoreUnlocksBoxes) {
    const auto tasks = SLogicsCore->ActivityTaskData();
    tasks->Score = 100;
    tasks->BoxList = {Box(50, 0), Box(100, 0), Box(150, 0), Box(50, -1), Box(50, 2)};
    // Only status 1 counts for Any; 0, -1 and 2 do not.
    EXPECT_FALSE(Boxes::Any(tasks->BoxList));
    tasks->ChangeStatus();
    QList<qint32> after;
    for (const auto& box : tasks->BoxList) after += box->Status;
    // A score of 100 opens the boxes at 50 and exactly 100 but not 150. Only status 0 moves: the
    // boxes at -1 and 2 keep theirs although 50 is reached.
    EXPECT_EQ(after, QList<qint32>({1, 1, 0, -1, 2}));
    EXPECT_TRUE(Boxes::Any(tasks->BoxList));
}

TEST_F(TActivityTaskDataTest, ATaskCanBeHandedInOnceItsFirstRequirementIsMet) {
    const auto tasks = SLogicsCore->ActivityTaskData();
    const auto task = Create<TDessertHouseTask>(7);
    tasks->TaskList = {task};
    EXPECT_EQ(tasks->GetTaskByIdentify(7), task.Get());
    EXPECT_FALSE(tasks->GetTaskByIdentify(8));

    task->Step = 1;
    task->Process = 15;
    // Step picks the requirement from zero, so step 1 needs 20: a Process of 15 passes the 10 but
    // is not enough.
    task->TaskReq = {10, 20};
    task->ChangeStatus();
    EXPECT_EQ(task->Status, TBaseActivity::STATUS_CANNOTGET);
    task->Process = 20;
    task->ChangeStatus();
    EXPECT_EQ(task->Status, TBaseActivity::STATUS_CANGET);

    EXPECT_FALSE(tasks->CheckStatus());
    // CheckStatus compares Process with the first entry here, whatever Step says: 20 is met and
    // the 99 is ignored. An empty list, as above, counts as not met.
    task->ClientTaskReq = {20, 99};
    EXPECT_TRUE(tasks->CheckStatus());
    task->ClientTaskReq = {21};
    EXPECT_FALSE(tasks->CheckStatus());
}

TEST_F(TActivityTaskDataTest, ARankingTellsWhatEachPlaceNeedsAndGives) {
    const auto ranks = SLogicsCore->ActiveRankDatas();
    EXPECT_TRUE(dynamic_cast<TTotalRank*>(ranks->GetRankByIdentify(3).Get()));
    ranks->TotalRewards.resize(3);
    ranks->TodaySpecials.resize(1);
    EXPECT_EQ(ranks->GetInventoriesByType(3, 0, 2), &ranks->TotalRewards[2]);
    EXPECT_EQ(ranks->GetInventoriesByType(1, 5, 0), &ranks->TodaySpecials[0]);
    // An index past the end gives null.
    EXPECT_FALSE(ranks->GetInventoriesByType(3, 0, 3));

    ranks->TotalCommand = {500, 0, -1};
    ranks->DescList = {u""_s, u"%0 pontos"_s};
    // The text for type 3 comes from DescList[1], with the 500 put in for %0.
    EXPECT_EQ(ranks->GetCommandStringByType(3, 0), u"500 pontos"_s);
    // Places 1 and 2 hold 0 and -1, which ask for nothing; 3 and -1 lie outside the list. All four
    // give an empty text.
    for (const qint32 place : {1, 2, 3, -1}) EXPECT_EQ(ranks->GetCommandStringByType(3, place), u""_s);
    EXPECT_EQ(ranks->GetCommandByType(1, 0), 0);
}
} // namespace
