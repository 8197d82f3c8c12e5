/*
 * Turns events of downloads, packets and the login into text lines and hands them out at a steady
 * pace. Each trace stamps the time, builds its line and queues a digest; Update takes the one at
 * the front, and Log joins it with its further lines and gives it to the publishers. Downloads are
 * matched across calls by the adapter's identifier, so a start has to be traced before its retries
 * and its end. A direct call of Log overtakes what is still queued.
 */
#include "Logging/TLogger.h"

#include "Foundation/LoaderQueue/ILoaderAdapter.h"
#include "Foundation/Network/TPacket.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityHexadecimal.h"
#include "Platform/Numbers.h"

using namespace Logging;

namespace {
constexpr quint32 TICKS_Publish = 30, TICKS_State = 1000;
constexpr int SIZE_DumpLine = 19;

quint32 Now() { return quint32(STimingCore->TickCount()); }
QString Seconds(quint32 ticks) { return u"@"_s + Numbers::ToFixed(ticks / 1000.0, 3); }

QString TraceStream(const QByteArray& bytes) {
    QString dump = u"Detail: "_s;
    for (qsizetype i = 0; i < bytes.size(); ++i) {
        // Also true for the first byte, so the bytes begin on a line of their own: 20 bytes give a
        // line of 19 and a line of 1.
        if (i % SIZE_DumpLine == 0) dump += u"\n\t"_s;
        dump += TUtilityHexadecimal::Format(quint8(bytes[i]), 2) + u' ';
    }
    return dump;
}

QString Progress(const ILoaderAdapter& adapter, quint32 duration) {
    const double loaded = double(adapter.BytesLoaded()) / 1024, total = double(adapter.BytesTotal()) / 1024;
    // The two hundreds cancel out, which leaves KB per second: 512 KB in 250 ms are 512 / 0.25 =
    // 2048. A duration of 0 counts as a whole second, so nothing is divided by zero.
    const double speed = loaded / 100 / (duration == 0 ? 1 : duration / 1000.0) * 100;
    return u"[%1KB/%2KB %3ms %4KB/S] "_s.arg(Numbers::ToText(std::ceil(loaded)), Numbers::ToText(std::ceil(total)),
                                             QString::number(duration),
                                             QString::number(Numbers::ToUInt(std::floor(speed + 0.5))));
}

// The level picks the tag and the time shown: a start and the retries show StartTime, the endings
// EndTime. A level without a case gets the line of a finished download.
QString Line(quint32 level, const TRequest& request, const ILoaderAdapter& adapter, bool fromCache) {
    const auto line = [&](const QString& tag, const QString& more, quint32 time) {
        return tag + u"\t[%1]\t"_s.arg(request.Index) + adapter.Url() + (fromCache ? u"\t\t[Cached]\t"_s : u"\t"_s) +
               more + Seconds(time);
    };
    const auto retry = [&](const QString& what, qint32 tries, qint32 most) {
        return line(u"[准备]"_s, u"[%1: %2/%3]\t"_s.arg(what).arg(tries).arg(most), request.StartTime);
    };
    const TLoaderTries& tries = adapter.Tries();
    switch (level) {
    case TLogger::LEVEL_LoadStart:
        return line(u"[开始]"_s, {}, request.StartTime);
    case TLogger::LEVEL_LoadFailed:
        return line(u"[失败]"_s, {}, request.EndTime);
    case TLogger::LEVEL_LoadFailureRetry:
        return retry(u"失败重试"_s, tries.NumTries, tries.MaxTries);
    case TLogger::LEVEL_LoadTimeOutRetry:
        return retry(u"超时重试"_s, tries.NumTimeOutTries, tries.MaxTimeOutTries);
    case TLogger::LEVEL_LoadBlockRetry:
        return retry(u"阻塞重试"_s, tries.NumBlockTries, tries.MaxBlockTries);
    case TLogger::LEVEL_LoadAbort:
        return line(u"[终止]"_s, {}, request.EndTime);
    default:
        return line(u"[完成]"_s, Progress(adapter, request.EndTime - request.StartTime), request.EndTime);
    }
}
} // namespace

void TLogger::Update() {
    const quint32 now = Now();
    if (now > FNextTick) {
        // Moves on by a fixed step and not from now, so lost time is caught up with one line per
        // Update: from 0, at tick 3000, the next 100 calls publish one each.
        FNextTick += TICKS_Publish;
        PublishNext();
    }
    if (now > FNextStateTick) {
        FNextStateTick += TICKS_State;
        if (OnState) OnState(this, FState);
    }
}

void TLogger::PublishNext() {
    const Held<TDigest> digest = FDigests.At(0).Get();
    if (!digest) return;
    // Taken out before it is logged: if Log throws, this digest is gone and the next Update goes
    // on with the following one.
    FDigests.DeleteAt(0);
    Log(digest->OutputType, digest->Level, digest->Content, digest->Additional);
}

void TLogger::Log(quint32 outputType, quint32 level, const QString& content, const QStringList& extra) {
    // Asked when a line is published, not when it is queued, so a change of either setting also
    // affects lines that already wait. These are then taken from the queue and dropped.
    if (!Enabled || level < LogLevel) return;
    if (FPublishers.isEmpty()) throw Failure(u"Can't log. Please define a publisher or disable the Logger."_s);
    const QString text = (QStringList{content} + extra).join(u'\n');
    // The type isn't compared here: each publisher gets each line and has to sort out foreign
    // types itself, as TMultiPublisher does.
    for (const auto& publisher : FPublishers) publisher->Publish(outputType, level, text);
}

void TLogger::Queue(quint32 outputType, quint32 level, const QString& line, const QString& detail) {
    // Until the pool is set, lines are lost without notice.
    if (!PoolDigest) return;
    const Ref<TDigest> digest = PoolDigest->Acquire();
    digest->OutputType = outputType;
    digest->Level = level;
    digest->Content = line;
    digest->Additional = detail.isEmpty() ? QStringList() : QStringList{detail};
    FDigests.Add(digest);
}

void TLogger::TraceTransceiver(quint32 level, TPacket& packet) {
    if (!Enabled) return;
    const QByteArray& data = packet.Data().Bytes();
    QString line = (level == LEVEL_PacketTransmit ? u"[发送]"_s : u"[接收]"_s) + u"\tPacket: 0x"_s +
                   TUtilityHexadecimal::Format(packet.Identifier()) + u"\tLength: %1\t"_s.arg(data.size()) +
                   Seconds(Now());
    if (IsShowDetail) line += u"\n\t"_s + TraceStream(data);
    Queue(TYPE_Network, level, line);
}

void TLogger::TraceTransceiver(quint32 level, const QString& text, const QString& detail) {
    if (Enabled) Queue(TYPE_Network, level, u"[登录]\t"_s + text + u'\t' + Seconds(Now()), detail);
}

// A download that was begun again by the queue has two records: what follows is written on the first.
Held<TRequest> TLogger::RequestFor(quint32 level, const ILoaderAdapter& adapter, bool fromCache) {
    if (level == LEVEL_LoadStart) {
        if (!PoolRequest) return {};
        const Ref<TRequest> request = PoolRequest->Acquire(adapter.Identifier());
        request->Index = FRequestCount++;
        // A start from the cache gets its number and its line, but isn't kept, so no later trace
        // finds this record.
        if (!fromCache) FRequests.Add(request);
        return request;
    }
    // Fetched before the delete below, as the caller still writes the end time and the line from
    // it.
    const Held<TRequest> request = FRequests.ByIdentifier(adapter.Identifier()).Get();
    if (level == LEVEL_LoadAbort || level == LEVEL_LoadEnd) FRequests.Delete(adapter.Identifier());
    return request;
}

void TLogger::TraceLoadRequest(quint32 level, const ILoaderAdapter& adapter, bool fromCache) {
    if (!Enabled) return;
    const Held<TRequest> request = RequestFor(level, adapter, fromCache);
    if (!request) return; // it began while logging was off
    // A retry writes StartTime anew, so the duration of a finished download counts from its last
    // try: begun at 1000, retried at 4000 and done at 4500 gives 500 ms.
    const bool ends = level == LEVEL_LoadFailed || level == LEVEL_LoadAbort || level == LEVEL_LoadEnd;
    (ends ? request->EndTime : request->StartTime) = Now();
    if (level == LEVEL_LoadEnd) FState.BytesLoaded += double(adapter.BytesTotal());
    Queue(TYPE_Normal, level, Line(level, *request, adapter, fromCache));
}

void TLogger::TraceInformation(quint32 level, const QString& text) {
    if (!Enabled) return;
    Queue(TYPE_Normal, level, (level == LEVEL_UnLoad ? u"[卸载]\t"_s : QString()) + text + u"  "_s + Seconds(Now()));
}
