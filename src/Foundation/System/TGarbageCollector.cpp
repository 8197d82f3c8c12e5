/*
 * Plans memory trims on the frame clock, with one due time and the time of the last trim.
 */
#include "Foundation/System/TGarbageCollector.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Platform/Device.h"

TGarbageCollector::TGarbageCollector() : FNextTick(STimingCore->TickCount() + FInterval) {}

void TGarbageCollector::SetInterval(qint32 milliseconds) { FInterval = std::max(milliseconds, 0); }

void TGarbageCollector::Process(bool force) {
    const qint32 now = STimingCore->TickCount();
    if (!force && now - FNextTick < 0) return;
    // Drops even a forced call without remembering it; FNextTick stays as it was.
    if (now - FPreviousTick < TIME_UPDATE_INTERVAL) return;
    PerformGC();
    FNextTick += FInterval;
    // After a long gap, restarts the plan from now instead of catching up on missed trims.
    if (FNextTick - now <= 0) FNextTick = now + FInterval;
    FPreviousTick = now;
}

void TGarbageCollector::PerformGC() { Device::TrimMemory(); }
