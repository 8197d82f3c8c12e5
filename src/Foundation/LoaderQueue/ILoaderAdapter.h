#pragma once

#include "Platform/Display/Events.h"

class ILoaderAdapter;

// What a download and the queue tell. The queue passes the failure of its downloads on.
struct TLoaderQueueEvent : Event {
    static constexpr EventType TASK_START{"TaskStart"}; // also when it starts again
    static constexpr EventType TASK_STOP{"TaskStop"};
    static constexpr EventType TASK_COMPLETED{"TaskCompleted"};
    static constexpr EventType TASK_ERROR{"TaskError"}; // it has failed for good
    static constexpr EventType TASK_DISPOSE{"TaskDispose"};
    // Of the queue only.
    static constexpr EventType TASK_ADDED{"TaskAdded"};
    static constexpr EventType TASK_REMOVED{"TaskRemoved"};
    static constexpr EventType TASK_QUEUE_COMPLETED{"TaskQueueCompleted"}; // nothing is left, and not by removal

    explicit TLoaderQueueEvent(const EventType& type, ILoaderAdapter* adapter = nullptr, const QString& error = {})
        : Event(type), Adapter(adapter), ErrorMsg(error) {}

    ILoaderAdapter* Adapter;
    QString ErrorMsg;
};

// How many times a download was begun again, and how many times it may be. Counted over its whole life.
struct TLoaderTries {
    qint32 NumTries = 0, MaxTries = 3;               // after an error
    qint32 NumTimeOutTries = 0, MaxTimeOutTries = 5; // nothing came
    qint32 NumBlockTries = 0, MaxBlockTries = 5;     // it stopped on the way
};

// One download of one file. It begins again by itself after an error, and gives up in the end. A derived class is the
// transfer.
class ILoaderAdapter : public EventTarget {
public:
    enum TLoaderAdapterState : qint32 {
        WAITING,
        STARTED,
        COMPLETED, // the file can be taken
        ERROR,     // given up
    };

    void Construct(quint32 priority, const QString& url);

    void Start();
    void Stop(); // it may start again, from the beginning
    void GiveUp(const QString& error = {});
    void Dispose(); // stops, and leaves the queue. It doesn't start again

    quint32 Priority() const { return FPriority; }
    const QString& Url() const { return FUrl; }
    quint32 Identifier() const { return FIdentifier; } // of the resource
    void SetIdentifier(quint32 identifier) { FIdentifier = identifier; }

    TLoaderAdapterState State() const { return FState; }
    bool IsStarted() const { return FState == STARTED; }
    bool IsCompleted() const { return FState == COMPLETED; }
    bool IsAnalyticed() const { return FIsAnalyticed; } // the file has been decoded
    void SetIsAnalyticed(bool done) { FIsAnalyticed = done; }
    bool PreventCache() const { return FPreventCache; } // each start asks for an address of its own
    void SetPreventCache(bool prevent) { FPreventCache = prevent; }

    // Of the transfer that runs, or of the last one. The total is 0 until it is announced.
    qint64 BytesLoaded() const { return FBytesLoaded; }
    qint64 BytesTotal() const { return FBytesTotal; }
    QByteArray TakeData() { return std::exchange(FData, {}); } // the file, once

    TLoaderTries& Tries() { return FTries; }
    const TLoaderTries& Tries() const { return FTries; }
    // For the queue: whether bytes have come since it last asked.
    bool Progressed() { return std::exchange(FLastBytesLoaded, FBytesLoaded) != FBytesLoaded; }

protected:
    // A transfer that has been ended says nothing more.
    virtual void TransferBegin(const QString& url) = 0; // may throw
    virtual void TransferEnd() = 0;
    void TransferProgress(qint64 loaded, qint64 total);
    void TransferCompleted(const QByteArray& data);
    void TransferFailed(const QString& error);

private:
    void Tell(const EventType& type, const QString& error = {});

    QString FUrl;
    QByteArray FData;
    TLoaderTries FTries;
    qint64 FBytesLoaded = 0, FBytesTotal = 0, FLastBytesLoaded = 0;
    quint32 FPriority = 0, FIdentifier = 0;
    TLoaderAdapterState FState = WAITING;
    bool FIsAnalyticed = false, FPreventCache = false;
};
