/*
 * Runs the life of one download. Start hands the address to the derived transfer, which reports
 * back through TransferProgress, TransferCompleted and TransferFailed; state changes go out as
 * events. An error leads to a new start after a pause until the tries are used up, then to GiveUp.
 */
#include "Foundation/LoaderQueue/ILoaderAdapter.h"

#include "Logging/TLogger.h"
#include "Platform/Clock.h"

#include <QDateTime>

namespace {
QString WithFreshKey(const QString& url) {
    return url + (url.contains(u'?') ? u'&' : u'?') + u"LoaderQueueNoCache="_s +
           QString::number(QDateTime::currentMSecsSinceEpoch());
}

// Milliseconds: a server that refuses for a moment is well again soon.
qint64 PauseBefore(qint32 attempt) { return std::min<qint64>(125LL << std::min(attempt, 10), 2'000); }
} // namespace

void ILoaderAdapter::Construct(quint32 priority, const QString& url) {
    FPriority = priority;
    FUrl = url;
}

void ILoaderAdapter::Tell(const EventType& type, const QString& error) {
    TLoaderQueueEvent event(type, this, error);
    Raise(event);
}

// The tries are not reset here, so they count on over restarts.
void ILoaderAdapter::Start() {
    FState = STARTED;
    FBytesLoaded = FBytesTotal = 0;
    FData.clear();
    Tell(TLoaderQueueEvent::TASK_START);
    try {
        TransferBegin(FPreventCache ? WithFreshKey(FUrl) : FUrl);
    } catch (...) { // nothing can be loaded from there. Whoever starts it hears of that later
        // The error is read in the capture, while the exception is still at hand. A Stop in the
        // meantime makes the call do nothing.
        Clock::After(0, this, [this, error = CurrentError()] {
            if (IsStarted()) GiveUp(error);
        });
    }
}

void ILoaderAdapter::Stop() {
    // Ended first, so that no report of the transfer can change the state set below.
    TransferEnd();
    FState = WAITING;
    FData.clear();
    Tell(TLoaderQueueEvent::TASK_STOP);
}

void ILoaderAdapter::GiveUp(const QString& error) {
    TransferEnd();
    FState = ERROR;
    ++SLogger->State().Fail;
    SLogger->State().Failed = FUrl;
    SLogger->TraceLoadRequest(TLogger::LEVEL_LoadAbort, *this);
    Tell(TLoaderQueueEvent::TASK_ERROR, error);
}

// Listeners get TASK_STOP first, then TASK_DISPOSE.
void ILoaderAdapter::Dispose() {
    Stop();
    FIsAnalyticed = false;
    Tell(TLoaderQueueEvent::TASK_DISPOSE);
}

void ILoaderAdapter::TransferProgress(qint64 loaded, qint64 total) {
    FBytesLoaded = loaded;
    FBytesTotal = std::max<qint64>(total, 0);
}

void ILoaderAdapter::TransferCompleted(const QByteArray& data) {
    // State and data are set before the event, so a listener can take the file at once.
    FState = COMPLETED;
    FData = data;
    FBytesLoaded = FBytesTotal = data.size();
    Tell(TLoaderQueueEvent::TASK_COMPLETED);
}

void ILoaderAdapter::TransferFailed(const QString& error) {
    SLogger->TraceLoadRequest(TLogger::LEVEL_LoadFailed, *this);
    // With MaxTries at 3, the first three errors lead to pauses of 250, 500 and 1000 ms; the
    // fourth gives up.
    if (++FTries.NumTries > FTries.MaxTries) {
        GiveUp(error);
        return;
    }
    TransferEnd();
    // Zeroed so that the test after the pause sees bytes of a newer start only.
    FBytesLoaded = 0;
    ++SLogger->State().Retry;
    SLogger->TraceLoadRequest(TLogger::LEVEL_LoadFailureRetry, *this);
    // Unless the queue has begun it anew meanwhile.
    Clock::After(PauseBefore(FTries.NumTries), this, [this, tries = FTries.NumTries] {
        // A different count means that a later error has its own pause running.
        if (!IsStarted() || FTries.NumTries != tries || FBytesLoaded > 0) return;
        TransferEnd();
        Start();
    });
}
