/*
 * Samples the clock once per Update and counts server time on from the last reply.
 */
#include "Foundation/Timing/TTimingCore.h"

#include "Platform/Clock.h"

#include <QDateTime>

TTimingCore::TTimingCore() : FClientTimezoneOffset(-QDateTime::currentDateTime().offsetFromUtc()) {}

void TTimingCore::Update() { FTickCount = Clock::Now(); }

void TTimingCore::SetServerTime(quint32 seconds) {
    FServerTime = seconds;
    FServerTimeTick = FTickCount;
}

// Ticks are milliseconds and fractions are cut: 2999 after the reply adds 2.
quint32 TTimingCore::GetServerTick() const { return quint32(FServerTime + (FTickCount - FServerTimeTick) / 1000); }
