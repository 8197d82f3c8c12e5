#pragma once

#include "Foundation/Timing/TTimingCore.h"
#include "Platform/Clock.h"

// The time by which weddings are held and roses grow: the last one that the server, or the one of the world tree, has
// told.
class TMarriedModel {
public:
    void SetServerTime(quint32 seconds) {
        FServerTime = qint32(seconds);
        FClientTime = qint32(Clock::Now() / 1000);
    }
    qint32 CurrentServerTime() const {
        if (FServerTime == 0) return qint32(STimingCore->GetServerTick());
        return FServerTime + qint32(Clock::Now() / 1000) - FClientTime;
    }

private:
    qint32 FServerTime = 0, FClientTime = 0; // seconds
};
inline constexpr Single<TMarriedModel> SMarriedModel;
