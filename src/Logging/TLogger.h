#pragma once

#include "Platform/Session.h"

class ILoaderAdapter;
class TPacket;

// The trace log behind the debug console. A trace does nothing while logging is off.
class TLogger {
public:
    enum : quint32 {
        LEVEL_LoadStart = 1,
        LEVEL_LoadFailed = 2,
        LEVEL_LoadFailureRetry = 3,
        LEVEL_LoadTimeOutRetry = 4,
        LEVEL_LoadBlockRetry = 5,
        LEVEL_LoadAbort = 6,
        LEVEL_LoadEnd = 7,
        LEVEL_UnLoad = 8,
        LEVEL_Login = 9,
        LEVEL_PacketTransmit = 10,
        LEVEL_PacketReceive = 11,
    };

    // Counted also while logging is off.
    struct TState {
        quint32 Loading = 0; // downloads running now
        quint32 Success = 0, Retry = 0, TimeOut = 0, Block = 0, Fail = 0;
        quint32 Transmit = 0, Received = 0; // packets
    };
    TState& State() { return FState; }

    void TraceTransceiver(quint32 /*level*/, TPacket& /*packet*/) {}
    void TraceTransceiver(quint32 /*level*/, const QString& /*text*/, const QString& /*detail*/ = {}) {}
    void TraceLoadRequest(quint32 /*level*/, const ILoaderAdapter& /*adapter*/, bool /*fromCache*/ = false) {}
    void TraceInformation(quint32 /*level*/, const QString& /*text*/) {}

private:
    TState FState;
};
inline constexpr Single<TLogger> SLogger;
