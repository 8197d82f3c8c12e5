#pragma once

#include "Foundation/Timing/TTimingCore.h"

// The seconds that are left until a moment of the server's clock.
//
//     FCountdown.Start(reply.Seconds);
//     …
//     FTime->SetText(TGameUtil::fomatTime(FCountdown.Seconds()));
//     if (FCountdown.TakeEnd()) RequestReward();
class TCountdown {
public:
    void Start(quint32 seconds) { StartUntil(STimingCore->GetServerTick() + seconds); }
    void StartUntil(quint32 serverTick) {
        FEnd = serverTick;
        FStarted = true;
    }
    void Stop() { FStarted = false; }

    quint32 Seconds() const { return FStarted ? quint32(std::max(0, qint32(FEnd - STimingCore->GetServerTick()))) : 0; }
    // Once, as soon as it is over.
    bool TakeEnd() { return FStarted && Seconds() == 0 && std::exchange(FStarted, false); }

private:
    quint32 FEnd = 0;
    bool FStarted = false;
};
