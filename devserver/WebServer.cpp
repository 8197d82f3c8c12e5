/*
 * Answers HTTP requests by looking up a handler under method and path, and can fail on purpose.
 * handleRequest first asks TakeFault; unless a fault takes its place, Answer turns foreign
 * requests away, finds the page and runs its handler, and Write puts the result on the socket by
 * hand. Nearest serves both maps, so pages and faults are found by the same rule.
 */
#include "devserver/WebServer.h"

#include "Platform/Errors.h"
#include "devserver/HomeServer.h"

#include <QTcpSocket>

namespace {
// The entry for the path itself, or for the nearest folder above it.
template <class M> auto Nearest(M& entries, const QString& path) {
    auto found = entries.find(path);
    // For "GET a/b/c" this tries "GET a/b/", then "GET a/". The check of `end > 0` matters: given
    // -1, lastIndexOf would search from the end again, and the loop might not finish.
    for (qsizetype end = path.size(); found == entries.end() && end > 0;) {
        end = path.lastIndexOf(u'/', end - 1);
        if (end < 0) break;
        found = entries.find(path.left(end + 1));
    }
    return found;
}

void Write(QTcpSocket* socket, const WebAnswer& answer, bool half) {
    socket->write("HTTP/1.1 " + QByteArray::number(answer.Status) + " \r\n");
    socket->write("Content-Type: " + answer.Type + "\r\n");
    socket->write("Content-Length: " + QByteArray::number(answer.Body.size()) + "\r\n");
    socket->write("X-Frame-Options: DENY\r\n"); // no page elsewhere has a player click what he doesn't see
    for (const auto& [name, value] : answer.Headers) socket->write(name + ": " + value + "\r\n");
    // Content-Length above names the whole body, so a client can notice that half of it is
    // missing.
    socket->write("\r\n" + (half ? answer.Body.left(answer.Body.size() / 2) : answer.Body));
    if (half) socket->disconnectFromHost();
}

const QString LOOKS =
    u"<style>body{background:#1c100d;color:#f0e0c0;font:16px Cabin,sans-serif;max-width:900px;margin:2em auto}"
    "h1,h2{color:#ffd97a;font-family:'Reggae One',Cabin,sans-serif}"
    "a,button{color:#1c100d;background:#e0bf85;border:0;border-radius:6px;padding:.3em .8em;text-decoration:none;"
    "font:inherit;cursor:pointer}.on{background:#9cf07a}form{display:inline-block;margin:.2em 1em .2em 0}"
    "form.plain{margin:0}label{display:inline-block;min-width:7em}input,select{font:inherit;width:9em}"
    "p{line-height:2.2}</style>"_s;
} // namespace

WebAnswer JsonAnswer(qint32 status, const Value& body) {
    return {.Status = status, .Body = body.ToJson(), .Type = "application/json"};
}

WebAnswer PageAnswer(const QString& title, const QString& html, qint32 status) {
    const QString page = u"<!doctype html><html lang=pt><meta charset=utf-8><title>%1</title>%3<h1>%1</h1>%2</html>"_s;
    return {.Status = status, .Body = page.arg(title, html, LOOKS).toUtf8()};
}

QUrlQuery FormOf(const QHttpServerRequest& request) {
    // Forms write a space as +, which QUrlQuery leaves alone; a real plus comes as %2B and stays
    // one.
    return QUrlQuery(QString::fromUtf8(request.body()).replace(u'+', u"%20"_s));
}

QString FormField(const QHttpServerRequest& request, const QString& name) {
    return FormOf(request).queryItemValue(name, QUrl::FullyDecoded);
}

QString CookieOf(const QHttpServerRequest& request, const QString& name) {
    // The = belongs to the comparison, or a cookie whose name merely begins alike would match.
    for (const QByteArray& cookie : request.value("Cookie").split(';'))
        if (const QString text = QString::fromUtf8(cookie.trimmed()); text.startsWith(name + u'='))
            return text.mid(name.size() + 1);
    return {};
}

WebServer::WebServer(quint16 port) { bind(new HomeServer(port)); }

QString WebServer::Address() { return u"http://127.0.0.1:%1/"_s.arg(serverPorts().value(0)); }

// Pages from elsewhere that reach this server by a name of their own, or send it their forms.
bool WebServer::IsForeign(const QHttpServerRequest& request) {
    return "http://" + request.value("Host") != Origin() ||
           (!request.value("Origin").isEmpty() && !IsFromOwnPage(request));
}

bool WebServer::handleRequest(const QHttpServerRequest& request, QTcpSocket* socket) {
    const QString path = request.url().path(QUrl::FullyDecoded).mid(1);
    const qint32 fault = TakeFault(path);
    // Reported as handled, though nothing is written.
    if (fault == Silence) return true;
    // A fault with a status skips the handler, while HalfABody, being negative, still lets Answer
    // run in full.
    Write(socket, fault > 0 ? WebAnswer{.Status = fault} : Answer(request, path), fault == HalfABody);
    return true;
}

WebAnswer WebServer::Answer(const QHttpServerRequest& request, const QString& path) {
    if (IsForeign(request)) return {.Status = 403};
    const QString method = request.method() == QHttpServerRequest::Method::Post ? u"POST "_s : u"GET "_s;
    const auto page = Nearest(FPages, method + path);
    if (page == FPages.end()) return {.Status = 404};
    // Stays 500 unless the handler returns an answer.
    WebAnswer answer{.Status = 500};
    // The handler gets what follows its entry: "buy" for "shop/buy" under "shop/".
    Guarded("Web page", [&] { answer = page->second(request, (method + path).mid(page->first.size())); });
    return answer;
}

qint32 WebServer::TakeFault(const QString& path) {
    const auto found = Nearest(FFaults, path);
    if (found == FFaults.end()) return 0;
    // Copied first, since erasing ends the entry. With a count of 2, two requests fail and the
    // third is served.
    const qint32 fault = found->second.first;
    if (--found->second.second <= 0) FFaults.erase(found);
    return fault;
}
