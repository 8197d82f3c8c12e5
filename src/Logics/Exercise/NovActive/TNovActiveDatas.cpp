/*
 * Works out what the November game offers: rewards by points, boxes to collect, and the state of
 * the shared tasks.
 */
#include "Logics/Exercise/NovActive/TNovActiveDatas.h"

#include "Logics/Exercise/Boxes.h"
#include "Logics/Exercise/TActivityTaskData.h"
#include "Logics/TLogicsCore.h"

void TNovActive1::ChangeStatus() { Boxes::Unlock(ShopRewardItems, ShopExchangePoint); }

bool TNovActive1::CanCollect() {
    return Boxes::AnyCount({ServerList}) || Boxes::Any(SLogicsCore->ActivityTaskData()->BoxList) ||
           Boxes::Any(ShopExchangeItems);
}

qint32 TNovActive1::TaskStatus() const {
    const auto& tasks = SLogicsCore->ActivityTaskData()->TaskList;
    // One task with a Step other than 0 is enough; an empty list gives STATUS_CANNOTGET.
    const bool begun = std::ranges::any_of(tasks, [](const auto& task) { return task->Step != 0; });
    return begun ? STATUS_CANGET : STATUS_CANNOTGET;
}
