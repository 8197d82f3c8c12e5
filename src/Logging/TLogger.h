#pragma once

#include "Platform/Session.h"

class TPacket;

// The trace log behind the debug console. A trace does nothing while logging is off.
class TLogger {
public:
    enum : quint32 { LEVEL_Login = 9, LEVEL_PacketTransmit = 10, LEVEL_PacketReceive = 11 };

    struct TState {
        quint32 Transmit = 0, Received = 0; // packets; counted also while logging is off
    };
    TState& State() { return FState; }

    void TraceTransceiver(quint32 /*level*/, TPacket& /*packet*/) {}
    void TraceTransceiver(quint32 /*level*/, const QString& /*text*/, const QString& /*detail*/ = {}) {}

private:
    TState FState;
};
inline constexpr Single<TLogger> SLogger;
