#pragma once

#include "Platform/Owner.h"

#include <QByteArray>
#include <QString>

#include <functional>

// Requests over HTTP and HTTPS; certificates are checked. A request ends with its owner, or when it is cancelled, and
// then calls nobody. Its callbacks come between frames, never inside the call that sends it.
namespace Http {
// Each Set-Cookie is an entry of its own, in the order in which they came; other repeats are joined by commas.
using HeaderList = QList<std::pair<QByteArray, QByteArray>>;

enum Error { NoError, NetworkError, TimeoutError, SecurityError };

struct Answer {
    qint32 Status = 0; // 0: none came
    HeaderList Headers;
    QByteArray Body; // of a request that failed: what had come
    Error Failed = NoError;
    QString Message; // what went wrong, also for a status of 400 and above

    bool Ok() const { return Failed == NoError && Status < 400; }
};

struct Request {
    enum Verb { Get, Post };

    QString Url;
    Verb Method = Get;
    QByteArray Body;
    QByteArray ContentType = "application/x-www-form-urlencoded"; // of the body
    HeaderList Headers;
    bool Cookies = true; // false: none is stored or sent but those in Headers
    bool Redirects = true;
    bool Cache = true;
    qint64 IdleTimeout = 30'000;  // milliseconds without a byte
    qint64 MostBytes = 256 << 20; // of the answer's body

    std::function<void(const Answer&)> OnResponse;                 // status and headers, before the body
    std::function<void(qint64 received, qint64 total)> OnProgress; // the total is -1 while it is unknown
    // One of these ends the request.
    std::function<void(const Answer&)> OnDone; // whatever the status
    std::function<void(const Answer&)> OnFailed;
};

using Handle = quint32; // never 0, never reused

Handle Send(Owner* owner, Request request); // throws when the address isn't one of HTTP
void Cancel(Handle handle);                 // harmless for one that has ended or is unknown

// Answers that may be kept are kept in this folder, also for the next run. Without one, as at first, nothing is.
void KeepCacheIn(const QString& folder, qint64 maximumSize);
} // namespace Http
