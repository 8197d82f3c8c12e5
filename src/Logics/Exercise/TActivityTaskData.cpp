/*
 * Finds tasks by number, opens the boxes that the score has reached and tells whether something
 * waits to be collected.
 */
#include "Logics/Exercise/TActivityTaskData.h"

#include "Logics/Exercise/Boxes.h"

Ptr<TDessertHouseTask> TActivityTaskData::GetTaskByIdentify(qint32 id) const {
    for (const auto& task : TaskList)
        if (task->Identify == id) return task;
    return nullptr;
}

void TActivityTaskData::ChangeStatus() { Boxes::Unlock(BoxList, Score); }

bool TActivityTaskData::CheckStatus() const {
    return std::ranges::any_of(TaskList, [](const auto& task) { // the first step's requirement, whatever the step
        // The empty test has to come before the first entry is read.
        return task->Status == STATUS_CANGET && !task->ClientTaskReq.isEmpty() &&
               task->Process >= task->ClientTaskReq[0];
    });
}

// NeedShine counts by itself, so a dot that is on keeps this true.
bool TActivityTaskData::CanCollect() { return Boxes::Any(BoxList) || CheckStatus() || NeedShine == STATUS_CANGET; }
