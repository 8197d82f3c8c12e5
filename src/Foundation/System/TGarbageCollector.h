#pragma once

#include <QtGlobal>

// Decides when the client gives back memory that it no longer needs: every now and then, and when it is asked to, but
// never twice within two seconds.
class TGarbageCollector {
public:
    static constexpr qint32 TIME_UPDATE_INTERVAL = 2000;

    TGarbageCollector();

    qint32 Interval() const { return FInterval; }
    void SetInterval(qint32 milliseconds); // counts from the next collection on
    void Process(bool force = false);      // once a frame

private:
    void PerformGC();

    qint32 FInterval = 30002;
    qint32 FPreviousTick = 0, FNextTick;
};
