/*
 * Runs HTTP requests over Qt's network classes and tells the outcome through the request's
 * callbacks. Send starts a Transfer and files it in Running under its handle. Qt's signals then
 * lead it through TakeResponse, TakeBody and Finish to End, which takes it out of Running and
 * calls OnDone or OnFailed. Cancel, which also serves when the owner ends, takes it out without a
 * word. Callbacks may cancel their own transfer, so the code that calls them holds it alive and
 * checks afterwards whether it is still tied.
 */
#include "Platform/Http.h"

#include "Platform/Clock.h"
#include "Platform/Errors.h"

#include <QCoreApplication>
#include <QIODevice>
#include <QNetworkAccessManager>
#include <QNetworkCookieJar>
#include <QNetworkDiskCache>
#include <QNetworkReply>
#include <QPointer>

#include <unordered_map>

namespace {
QNetworkAccessManager& Manager() {
    static QNetworkAccessManager* manager = nullptr;
    if (!manager) {
        manager = new QNetworkAccessManager;
        qAddPostRoutine([] { delete std::exchange(manager, nullptr); }); // while the application still stands
    }
    return *manager;
}

QNetworkRequest Described(const Http::Request& request) {
    const QUrl url(request.Url);
    // Checked before anything is sent; the failure goes to the caller of Send, not to OnFailed.
    if (!url.isValid() || url.host().isEmpty() || (url.scheme() != u"http" && url.scheme() != u"https"))
        throw Failure(u"No address for a request: %1"_s.arg(request.Url));
    QNetworkRequest described(url);
    if (request.Method == Http::Request::Post)
        described.setHeader(QNetworkRequest::ContentTypeHeader, request.ContentType);
    // Comes after the content type, so a header of that name in the request replaces it.
    for (const auto& [name, value] : request.Headers) described.setRawHeader(name, value);
    if (!request.Cookies) {
        // Both are needed: one keeps stored cookies out of the request, the other keeps the
        // answer's cookies out of the jar.
        described.setAttribute(QNetworkRequest::CookieLoadControlAttribute, QNetworkRequest::Manual);
        described.setAttribute(QNetworkRequest::CookieSaveControlAttribute, QNetworkRequest::Manual);
    }
    // Follows redirects, but not from https to http.
    described.setAttribute(QNetworkRequest::RedirectPolicyAttribute, request.Redirects
                                                                         ? QNetworkRequest::NoLessSafeRedirectPolicy
                                                                         : QNetworkRequest::ManualRedirectPolicy);
    if (!request.Cache) {
        described.setAttribute(QNetworkRequest::CacheLoadControlAttribute, QNetworkRequest::AlwaysNetwork);
        described.setAttribute(QNetworkRequest::CacheSaveControlAttribute, false);
    }
    return described;
}

// The body of a POST. It can't be rewound: Qt would send a POST that got no answer again, and so buy a thing twice.
class BodyOnce : public QIODevice {
public:
    explicit BodyOnce(const QByteArray& body) : FBody(body) { open(ReadOnly | Unbuffered); }
    qint64 size() const override { return FBody.size(); }
    bool reset() override { return false; }

protected:
    qint64 readData(char* to, qint64 most) override {
        const QByteArray bytes = FBody.mid(pos(), most);
        std::copy(bytes.begin(), bytes.end(), to);
        return bytes.size();
    }
    qint64 writeData(const char*, qint64) override { return -1; }

private:
    QByteArray FBody;
};

// A POST has a connection of its own: one kept from earlier requests may just be closing, and then it would be lost.
QNetworkReply* Post(const QNetworkRequest& request, const QByteArray& body) {
    auto* manager = new QNetworkAccessManager(&Manager());
    manager->setCookieJar(Manager().cookieJar());
    // Setting a jar makes the new manager its parent. Handed back at once, or the shared cookies
    // would be deleted along with this manager.
    manager->cookieJar()->setParent(&Manager());
    auto* device = new BodyOnce(body);
    QNetworkReply* reply = manager->post(request, device);
    // Qt reads the body while it sends, so the device has to live as long as the reply. The
    // manager in turn goes once the reply is gone.
    device->setParent(reply);
    QObject::connect(reply, &QObject::destroyed, manager, &QObject::deleteLater);
    return reply;
}

Http::Error KindOf(QNetworkReply::NetworkError error, qint32 status) {
    switch (error) {
    case QNetworkReply::NoError:
        return Http::NoError;
    case QNetworkReply::SslHandshakeFailedError:
    case QNetworkReply::InsecureRedirectError:
        return Http::SecurityError;
    case QNetworkReply::TimeoutError:
        return Http::TimeoutError;
    default: // an error answer that came whole has codes of its own
        // A 404 with its page is an answer, so it ends in OnDone with that status. A connection
        // that breaks after a status of 200 is a network error.
        return status >= 400 && error >= QNetworkReply::ContentAccessDenied ? Http::NoError : Http::NetworkError;
    }
}

/** The status behind an error. (A reply tells the status of an older copy where one lies in the cache.) */
qint32 StatusOf(QNetworkReply::NetworkError error) {
    switch (error) {
    case QNetworkReply::AuthenticationRequiredError:
        return 401;
    case QNetworkReply::ContentAccessDenied:
        return 403;
    case QNetworkReply::ContentNotFoundError:
        return 404;
    case QNetworkReply::ContentGoneError:
        return 410;
    case QNetworkReply::InternalServerError:
        return 500;
    case QNetworkReply::ServiceUnavailableError:
        return 503;
    default:
        return error >= QNetworkReply::InternalServerError ? 500 : 400;
    }
}

class Transfer : public Tie {
public:
    Transfer(Owner* owner, Http::Handle handle, Http::Request request)
        : Tie(owner), FHandle(handle), FRequest(std::move(request)) {}
    ~Transfer() override { Stop(); }

    void Start();
    void Stop(); // from here on it is not tied, and calls nobody

protected:
    void OwnerEnded() override { Http::Cancel(FHandle); }

private:
    void WatchSilence(qint64 wait);
    void TakeResponse();
    void TakeBody();
    void Finish();
    void End(Http::Error error, const QString& message);

    const Http::Handle FHandle;
    Http::Request FRequest;
    Http::Answer FAnswer;
    QPointer<QNetworkReply> FReply;
    // The receiver of all the reply's signals, so that Stop can cut them off together.
    QObject FListener;
    // Owns the timers of this transfer, so that they end with Stop and not only with the request's
    // owner.
    Owner FTimers;
    // The announced length of the body, or -1 as long as none is known.
    qint64 FTotal = -1;
    qint64 FLastSign = 0;
};

std::unordered_map<Http::Handle, std::shared_ptr<Transfer>> Running;
Http::Handle LastHandle = 0;

void Transfer::Start() {
    const QNetworkRequest request = Described(FRequest);
    FReply = FRequest.Method == Http::Request::Post ? Post(request, FRequest.Body) : Manager().get(request);
    const auto on = [this](auto signal, void (Transfer::*take)()) {
        QObject::connect(FReply, signal, &FListener, [this, take] {
            // Cancel drops the reference in Running. Without this one the transfer would be
            // deleted in the middle of its own method.
            const auto alive = Running.at(FHandle); // a callback may end this transfer
            FLastSign = Clock::Now();
            (this->*take)();
        });
    };
    on(&QNetworkReply::metaDataChanged, &Transfer::TakeResponse);
    on(&QNetworkReply::readyRead, &Transfer::TakeBody);
    on(&QNetworkReply::finished, &Transfer::Finish);
    FLastSign = Clock::Now();
    if (FRequest.IdleTimeout > 0) WatchSilence(FRequest.IdleTimeout);
}

void Transfer::Stop() {
    Untie();
    FTimers.EndTies();
    if (!FReply) return;
    // Has to come before abort, which emits finished and would lead into Finish. A second Stop, as
    // from the destructor, finds no reply and returns above.
    QObject::disconnect(FReply, nullptr, &FListener, nullptr);
    FReply->abort();
    FReply->deleteLater();
    FReply = nullptr;
}

void Transfer::WatchSilence(qint64 wait) {
    Clock::After(wait, &FTimers, [this] {
        // The timer isn't restarted at each sign of life; it works out what is left when it rings.
        // With a timeout of 10000 ms and the last sign at 7000, it rings at 10000 and waits 7000
        // more.
        const qint64 left = FLastSign + FRequest.IdleTimeout - Clock::Now();
        if (left > 0) WatchSilence(left);
        else End(Http::TimeoutError, u"The server has gone silent"_s);
    });
}

void Transfer::TakeResponse() {
    // Headers are taken once, though both metaDataChanged and Finish lead here.
    if (FAnswer.Status != 0) return;
    const qint32 status = FReply->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
    // An answer that Qt is about to follow is passed over. One that has finished is the last there
    // is, so it is taken even with a 3xx status.
    const bool followed = FRequest.Redirects && status / 100 == 3 && !FReply->isFinished();
    if (status == 0 || followed) return;
    FAnswer.Status = status;
    for (const auto& [name, value] : FReply->rawHeaderPairs()) {
        if (name.compare("set-cookie", Qt::CaseInsensitive) != 0) FAnswer.Headers.append({name, value});
        else
            for (const QByteArray& cookie : value.split('\n')) FAnswer.Headers.append({name, cookie});
    }
    const QVariant length = FReply->header(QNetworkRequest::ContentLengthHeader);
    if (length.isValid()) FTotal = length.toLongLong();
    if (FRequest.OnResponse) Guarded("HTTP response", [&] { FRequest.OnResponse(FAnswer); });
}

void Transfer::TakeBody() {
    const QByteArray bytes = FReply->readAll();
    if (bytes.isEmpty()) return;
    FAnswer.Body += bytes;
    // An announced length beyond the limit ends the transfer at the first bytes, without waiting
    // for the rest.
    if (FAnswer.Body.size() > FRequest.MostBytes || FTotal > FRequest.MostBytes)
        return End(Http::NetworkError, u"The answer is too large"_s);
    if (FRequest.OnProgress) Guarded("HTTP progress", [&] { FRequest.OnProgress(FAnswer.Body.size(), FTotal); });
}

void Transfer::Finish() {
    TakeResponse();
    // OnResponse may have cancelled the transfer, and TakeBody may have ended it. Either way it is
    // untied and FReply is null, so the test stands before each further use.
    if (TiedTo()) TakeBody();
    if (!TiedTo()) return;
    // The error comes from the server, but a 2xx status belongs to the older copy in the cache.
    // The status is derived from the error, and the body is dropped.
    if (FReply->error() >= QNetworkReply::ContentAccessDenied && FAnswer.Status / 100 == 2) {
        FAnswer.Status = StatusOf(FReply->error());
        FAnswer.Body.clear();
    }
    if (FReply->error()) End(KindOf(FReply->error(), FAnswer.Status), FReply->errorString());
    else if (FTotal > FAnswer.Body.size()) End(Http::NetworkError, u"Connection closed"_s); // at times unnoticed below
    else End(Http::NoError, {});
}

void Transfer::End(Http::Error error, const QString& message) {
    const auto alive = Running.at(FHandle);
    FAnswer.Failed = error;
    FAnswer.Message = message;
    // Taken out before the callback runs, which therefore finds the transfer over and may send a
    // new request. `alive` keeps the callback and the answer in existence meanwhile.
    Http::Cancel(FHandle);
    const auto& tell = error == Http::NoError ? FRequest.OnDone : FRequest.OnFailed;
    if (tell) Guarded("HTTP answer", [&] { tell(FAnswer); });
}
} // namespace

namespace Http {
Handle Send(Owner* owner, Request request) {
    const Handle handle = ++LastHandle;
    const auto transfer = std::make_shared<Transfer>(owner, handle, std::move(request));
    if (!transfer->TiedTo()) return handle; // the owner is ending: nobody would hear of it
    // Filed only after the start, so that a request that throws for its address leaves nothing in
    // Running.
    transfer->Start();
    Running[handle] = transfer;
    return handle;
}

void Cancel(Handle handle) {
    const auto found = Running.find(handle);
    // The handle of a transfer that is over is no longer found, so cancelling late or twice does
    // nothing.
    if (found == Running.end()) return;
    // Out of the map before Stop, so that a Cancel from within finds nothing; this reference keeps
    // it alive until Stop is through.
    const auto transfer = std::move(found->second);
    Running.erase(found);
    transfer->Stop();
}

void KeepCacheIn(const QString& folder, qint64 maximumSize) {
    QNetworkDiskCache* cache = nullptr;
    if (!folder.isEmpty()) {
        cache = new QNetworkDiskCache;
        cache->setCacheDirectory(folder);
        cache->setMaximumCacheSize(maximumSize);
    }
    // The manager takes ownership and deletes the cache before it. An empty folder gives null,
    // which turns caching off.
    Manager().setCache(cache);
}
} // namespace Http
