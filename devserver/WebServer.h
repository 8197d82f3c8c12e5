#pragma once

#include "Platform/Value.h"

#include <QAbstractHttpServer>
#include <QHttpServerRequest>
#include <QUrlQuery>

#include <functional>
#include <map>

struct WebAnswer {
    qint32 Status = 200;
    QByteArray Body;
    QByteArray Type = "text/html; charset=utf-8";
    QList<std::pair<QByteArray, QByteArray>> Headers;
};
WebAnswer JsonAnswer(qint32 status, const Value& body);
WebAnswer PageAnswer(const QString& title, const QString& html, qint32 status = 200);

QUrlQuery FormOf(const QHttpServerRequest& request); // that was sent by POST
QString FormField(const QHttpServerRequest& request, const QString& name);
QString CookieOf(const QHttpServerRequest& request, const QString& name);

// A web server on the loopback address, to which each family of pages adds its own. It can be told to fail.
// Paths are relative to its root; one that ends in "/" stands for all below it.
class WebServer : public QAbstractHttpServer {
public:
    using Handler = std::function<WebAnswer(const QHttpServerRequest& request, const QString& below)>;

    explicit WebServer(quint16 port = 0); // 0: any that is free
    QString Address();                    // ends in "/"
    // Sent by a page of this server, as browsers say; programs say nothing.
    bool IsFromOwnPage(const QHttpServerRequest& request) { return request.value("Origin") == Origin(); }

    void Get(const QString& path, Handler handler) { FPages[u"GET "_s + path] = std::move(handler); }
    void Post(const QString& path, Handler handler) { FPages[u"POST "_s + path] = std::move(handler); }

    // The next requests for the path fail: with a status, with silence, or after half the body.
    enum Fault { Silence = -1, HalfABody = -2 };
    void Misbehave(const QString& path, qint32 statusOrFault, int times = 1) { FFaults[path] = {statusOrFault, times}; }

protected:
    bool handleRequest(const QHttpServerRequest& request, QTcpSocket* socket) override;
    void missingHandler(const QHttpServerRequest&, QTcpSocket*) override {}

private:
    QByteArray Origin() { return Address().chopped(1).toUtf8(); }
    bool IsForeign(const QHttpServerRequest& request);
    WebAnswer Answer(const QHttpServerRequest& request, const QString& path);
    qint32 TakeFault(const QString& path); // 0: none

    std::map<QString, Handler> FPages;
    std::map<QString, std::pair<qint32, int>> FFaults;
};
