/*
 * Answers whether September's gifts or server boxes can be collected; the shared tasks' boxes come
 * from the logics core, not from the event.
 */
#include "Logics/Exercise/SeptemberActive/TSeptemberActiveDatas.h"

#include "Logics/Exercise/Boxes.h"
#include "Logics/Exercise/TActivityTaskData.h"
#include "Logics/TLogicsCore.h"

bool TSeptemberActive1::CanCollect() { return Boxes::Any(GiftList) || Boxes::Any(BoxList); }

bool TSeptemberActive3::CanCollect() {
    return Boxes::Any(ServerBoxList) || Boxes::Any(SLogicsCore->ActivityTaskData()->BoxList);
}
