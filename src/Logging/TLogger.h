#pragma once

#include "Foundation/Common/TReferencedList.h"
#include "Logging/IPublisher.h"
#include "Logging/TDigest.h"
#include "Logging/TState.h"
#include "Platform/Session.h"

class ILoaderAdapter;
class TPacket;

// The trace log behind the debug console, which gives it its pools and publishers, and drives it. A trace does nothing
// while logging is off; else it queues a line, and each Update publishes one.
class TLogger {
public:
    enum : quint32 {
        TYPE_Normal = 240,  // downloads, releases, errors
        TYPE_Network = 241, // login and packets
        TYPE_State = 242,
    };
    enum : quint32 {
        LEVEL_DEBUG = 0,
        LEVEL_LoadStart = 1,
        LEVEL_LoadFailed = 2,
        LEVEL_LoadFailureRetry = 3,
        LEVEL_LoadTimeOutRetry = 4, // nothing came
        LEVEL_LoadBlockRetry = 5,   // it stopped on the way
        LEVEL_LoadAbort = 6,
        LEVEL_LoadEnd = 7,
        LEVEL_UnLoad = 8,
        LEVEL_Login = 9,
        LEVEL_PacketTransmit = 10,
        LEVEL_PacketReceive = 11,
        LEVEL_INFORMATION = 12,
        LEVEL_WARNING = 13,
        LEVEL_ERROR = 14,
        LEVEL_FATAL = 15,
    };

    void Update(); // once a frame
    // Publishes at once. Throws while there is no publisher.
    void Log(quint32 outputType, quint32 level, const QString& content, const QStringList& extra = {});
    void AddPublisher(Ref<IPublisher> publisher) { FPublishers.append(std::move(publisher)); }

    void TraceTransceiver(quint32 level, TPacket& packet);
    void TraceTransceiver(quint32 level, const QString& text, const QString& detail = {});
    void TraceLoadRequest(quint32 level, const ILoaderAdapter& adapter, bool fromCache = false);
    void TraceInformation(quint32 level, const QString& text);

    TState& State() { return FState; }
    std::function<void(TLogger* sender, const TState& state)> OnState; // once a second

    bool Enabled = true;
    bool IsShowDetail = false; // packets with their bytes
    quint32 LogLevel = LEVEL_DEBUG;
    Ref<Logging::TPoolDigest> PoolDigest;
    Ref<Logging::TPoolRequest> PoolRequest;

private:
    void Queue(quint32 outputType, quint32 level, const QString& line, const QString& detail = {});
    void PublishNext();
    Held<Logging::TRequest> RequestFor(quint32 level, const ILoaderAdapter& adapter, bool fromCache);

    TState FState;
    QList<Ref<IPublisher>> FPublishers;
    TReferencedList<Logging::TDigest> FDigests;
    TReferencedList<Logging::TRequest> FRequests; // downloads that are not over
    quint32 FRequestCount = 1;
    quint32 FNextTick = 0, FNextStateTick = 0;
};
inline constexpr Single<TLogger> SLogger;
