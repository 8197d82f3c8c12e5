#pragma once

#include <QString>

// How downloads and packets fare. Counted also while logging is off, all but the bytes.
struct TState {
    quint32 Loading = 0; // downloads running now
    quint32 Success = 0, Retry = 0, TimeOut = 0, Fail = 0, Cancel = 0, Block = 0, OnlinePlayer = 0;
    quint32 Transmit = 0, Received = 0; // packets
    double BytesLoaded = 0;             // not those from the cache
    QString Failed;                     // the address of the last download that failed

    bool operator==(const TState&) const = default;
    // Brings the other one up to date. True when it wasn't.
    bool Flush(TState& target) const {
        const bool differs = target != *this;
        target = *this;
        return differs;
    }
};
