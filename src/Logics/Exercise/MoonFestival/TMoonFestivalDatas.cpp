/*
 * Makes the fruits not yet taken collectable once server time has reached NextTime; before that,
 * nothing changes.
 */
#include "Logics/Exercise/MoonFestival/TMoonFestivalDatas.h"

#include "Foundation/Timing/TTimingCore.h"

void TMoonFestival1::ChangeStatus() {
    if (qint64(STimingCore->GetServerTick()) < NextTime) return;
    for (qint32& status : FruitStatus)
        if (status != STATUS_GETED) status = STATUS_CANGET;
}
