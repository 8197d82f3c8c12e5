/*
 * Looks for something to collect among the event's own boxes and those of the shared tasks.
 */
#include "Logics/Exercise/OctActive/TOctActiveDatas.h"

#include "Logics/Exercise/Boxes.h"
#include "Logics/Exercise/TActivityTaskData.h"
#include "Logics/TLogicsCore.h"

bool TOctActive1::CanCollect() {
    return Boxes::Any(BoxList) || Boxes::CanGet(BigBox) || Boxes::Any(ServerList) ||
           Boxes::Any(SLogicsCore->ActivityTaskData()->BoxList);
}
