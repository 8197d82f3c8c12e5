/*
 * Tells for two of the February events whether something waits to be collected.
 */
#include "Logics/Exercise/FebActive/TFebActiveDatas.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/Exercise/Boxes.h"
#include "Logics/Exercise/TActivityTaskData.h"
#include "Logics/TLogicsCore.h"

bool TFebActive1::CanCollect() {
    return Boxes::CanGet(DailyGift) || Boxes::Any(DailyBox) || Boxes::Any(LoginGift) || Boxes::Any(SpecialGift);
}

bool TFebActive3::CanCollect() {
    const auto tasks = SLogicsCore->ActivityTaskData();
    // A FirecrackerTime of 0, its initial value, lies before the server time, so this is true
    // until a later time has come.
    return tasks->NeedShine == STATUS_CANGET || ScoreA > 0 || FirecrackerTime < qint64(STimingCore->GetServerTick()) ||
           tasks->CheckStatus();
}
