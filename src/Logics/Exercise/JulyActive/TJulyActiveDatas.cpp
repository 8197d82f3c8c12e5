/*
 * Tells whether either July part has a reward to collect, and unlocks the second one's boxes by
 * KillCount.
 */
#include "Logics/Exercise/JulyActive/TJulyActiveDatas.h"

#include "Logics/Exercise/Boxes.h"

bool TJulyActive1::CanCollect() { return DailyStatus == STATUS_CANGET || Boxes::Any(BuyCountAwards); }

void TJulyActive2::ChangeStatus() { Boxes::Unlock(KillBoxList, KillCount); }
bool TJulyActive2::CanCollect() { return AllKillStatus == STATUS_CANGET || Boxes::Any(KillBoxList); }
