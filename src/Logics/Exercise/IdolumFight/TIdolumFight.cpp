/*
 * Unlocks the big box by rank points, while collecting depends on the shared task data alone.
 */
#include "Logics/Exercise/IdolumFight/TIdolumFight.h"

#include "Logics/Exercise/Boxes.h"
#include "Logics/Exercise/TActivityTaskData.h"
#include "Logics/TLogicsCore.h"

void TIdolumFight::ChangeStatus() { Boxes::Unlock(BigBox, RankPoint); }
bool TIdolumFight::CanCollect() { return SLogicsCore->ActivityTaskData()->NeedShine == STATUS_CANGET; }
