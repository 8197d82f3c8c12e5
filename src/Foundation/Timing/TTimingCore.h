#pragma once

#include "Platform/Calendar.h"
#include "Platform/Session.h"

// One clock for the whole frame, and the server's time. Seconds are Unix time; zone offsets are universal time minus
// local time, in seconds.
class TTimingCore {
public:
    TTimingCore();

    void Update(); // at the start of each frame
    qint32 TickCount() const { return qint32(FTickCount); }

    // For the reader of the server's time reply only.
    void SetServerTime(quint32 seconds);
    void SetServerStartTime(quint32 seconds) { FServerStartTime = seconds; }
    void SetServerTimezoneOffset(qint32 seconds) { FTimezoneOffset = seconds; }

    // To compare with the server's own times.
    quint32 GetServerTick() const;
    quint32 GetServerStartTime() const { return FServerStartTime; }

    // To show: shifted so that they read as the server's local time in the zone of this device.
    quint32 GetClientShowTime(quint32 seconds) const { return seconds - FTimezoneOffset + FClientTimezoneOffset; }
    quint32 GetServerTime() const { return GetClientShowTime(GetServerTick()); }
    quint32 ServerTime() const { return GetServerTime(); }
    quint32 ServerStartTime() const { return GetClientShowTime(FServerStartTime); }
    Calendar ClientDate(quint32 seconds) const { return Calendar(seconds, -FClientTimezoneOffset); }

    qint32 TimezoneOffset() const { return FTimezoneOffset; }
    qint32 ClientTimezoneOffset() const { return FClientTimezoneOffset; }

private:
    qint64 FTickCount = 0, FServerTimeTick = 0;
    quint32 FServerTime = 0, FServerStartTime = 0;
    qint32 FTimezoneOffset = 0, FClientTimezoneOffset;
};

inline constexpr Single<TTimingCore> STimingCore;
