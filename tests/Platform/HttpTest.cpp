/*
 * Checks the HTTP client against a small server on this machine that sends prepared bytes, whole
 * or broken. Each request goes out through a helper whose callbacks write one line of text, so a
 * test compares the order of response, progress and end in a single string. An answer with an
 * error status still counts as done; failed is for connections that break, time out or are
 * refused. Requests are tied to an owner, and ending its ties drops them. Timeouts follow the
 * program's clock, which one test drives by hand.
 */
#include "Platform/Http.h"

#include "Platform/Clock.h"
#include "Platform/Errors.h"
#include "tests/Wait.h"

#include <QSslKey>
#include <QSslServer>
#include <QTemporaryDir>

#include <gmock/gmock.h>

namespace {
using testing::HasSubstr;
using testing::Not;

// Answers each request by its path, with the bytes set for it as they stand, and then closes the connection.
struct RawServer : QTcpServer {
    RawServer() {
        // Without a port given, the system picks a free one; the addresses ask for it later.
        listen(QHostAddress::LocalHost);
        QObject::connect(this, &QTcpServer::newConnection, this, [this] {
            QTcpSocket* peer = nextPendingConnection();
            QObject::connect(peer, &QTcpSocket::readyRead, this, [this, peer] {
                Requests.append(QString::fromUtf8(peer->readAll()));
                // The path is the second word of the request: "GET /ok HTTP/1.1" gives "/ok". For
                // a path without an answer nothing is written, and the connection just closes.
                peer->write(Answers.value(Requests.last().section(u' ', 1, 1)));
                // Qt sends what is still waiting to be written before it closes. When Closing is
                // false the connection stays open, and the client waits for the rest.
                if (Closing) peer->disconnectFromHost();
            });
            // Counts the connections that have ended, by which a test sees that the client has
            // really let go.
            QObject::connect(peer, &QTcpSocket::disconnected, this, [this] { ++Left; });
        });
    }
    QString Address(const QString& path) const { return u"http://127.0.0.1:%1%2"_s.arg(serverPort()).arg(path); }

    QHash<QString, QByteArray> Answers;
    QStringList Requests;
    bool Closing = true;
    int Left = 0;
};

struct HttpTest : testing::Test {
    HttpTest() {
        // The odd ones: "/unsized" ends only with the connection, "/half" promises 10 bytes and
        // sends 5, and "/go" has two cookies, one of them with a comma in its date.
        Server.Answers = {
            {u"/ok"_s, "HTTP/1.1 200 OK\r\nContent-Length: 5\r\n\r\nhello"},
            {u"/unsized"_s, "HTTP/1.1 200 OK\r\n\r\nhello"},
            {u"/half"_s, "HTTP/1.1 200 OK\r\nContent-Length: 10\r\n\r\nhello"},
            {u"/error"_s, "HTTP/1.1 500 No\r\nContent-Length: 5\r\n\r\nhello"},
            {u"/ended"_s, "HTTP/1.1 401 No\r\nContent-Length: 2\r\n\r\n{}"},
            {u"/go"_s,
             "HTTP/1.1 302 Found\r\nSet-Cookie: a=1; Expires=Wed, 01 Jan 2099 00:00:00 GMT\r\nLocation: /ok\r\n"
             "Content-Length: 1\r\nSet-Cookie: b=2\r\n\r\n."},
            {u"/keep"_s, "HTTP/1.1 303 Go\r\nSet-Cookie: c=3\r\nLocation: /ok\r\n\r\n"},
        };
    }
    // Done for each test, so that one which drove the clock by hand does not leave it standing for
    // the next, even when it stopped half way.
    ~HttpTest() override { Clock::FollowRealTime(); }

    Http::Handle Send(Http::Request request) {
        // A bare path is meant for the server of this test; whatever has a colon is taken as a
        // whole address.
        if (!request.Url.contains(u':')) request.Url = Server.Address(request.Url);
        Told.clear();
        const auto note = [this](const char* what) {
            return [this, what](const Http::Answer& answer) {
                Told += what;
                Last = answer;
            };
        };
        // A test may bring its own handler for the response; the other three are replaced in any
        // case.
        if (!request.OnResponse) request.OnResponse = note("response ");
        request.OnProgress = [this](qint64 received, qint64 total) {
            Told += std::to_string(received) + '/' + std::to_string(total) + ' ';
        };
        request.OnDone = note("done");
        request.OnFailed = note("failed");
        return Http::Send(&Mine, std::move(request));
    }
    void Run(const Http::Request& request) {
        Send(request);
        // A failed assertion here leaves only this function, and the test that called it goes on.
        ASSERT_TRUE(WaitUntil([&] { return Told.ends_with("done") || Told.ends_with("failed"); }));
    }

    RawServer Server;
    std::string Told;
    Http::Answer Last;
    // Declared last and so destroyed first: its requests end before the strings and the server
    // that their callbacks use are gone.
    Owner Mine;
};

TEST_F(HttpTest, TellsTheResponseTheProgressAndTheEnd) {
    // A total of -1 means that the length is unknown. The half answer keeps the 5 bytes that came,
    // with its status of 200, though it failed. A message is there exactly when the answer is not
    // Ok.
    struct {
        QString Path;
        std::string Told;
        qint32 Status;
        QByteArray Body;
        Http::Error Failed;
        bool Ok;
    } const cases[] = {
        {u"/ok"_s, "response 5/5 done", 200, "hello", Http::NoError, true},
        {u"/unsized"_s, "response 5/-1 done", 200, "hello", Http::NoError, true},
        {u"/error"_s, "response 5/5 done", 500, "hello", Http::NoError, false},
        {u"/ended"_s, "response 2/2 done", 401, "{}", Http::NoError, false},
        {u"/half"_s, "response 5/10 failed", 200, "hello", Http::NetworkError, false},
        {u"/nothing"_s, "failed", 0, "", Http::NetworkError, false},
    };
    for (const auto& [path, told, status, body, failed, ok] : cases) {
        SCOPED_TRACE(path.toStdString());
        Run({.Url = path});
        EXPECT_EQ(Told, told);
        EXPECT_EQ(Last.Status, status);
        EXPECT_EQ(Last.Body, body);
        EXPECT_EQ(Last.Failed, failed);
        EXPECT_EQ(Last.Ok(), ok);
        EXPECT_EQ(Last.Message.isEmpty(), ok);
    }
}

TEST_F(HttpTest, AnUnfollowedRedirectHandsOverItsCookies) {
    Run({.Url = u"/go"_s, .Cookies = false, .Redirects = false});
    EXPECT_EQ(Last.Status, 302);
    // The cookies come last, one entry for each, though the server sent one of them first. Joined
    // into one line they could not be told apart by commas, as the date has one too.
    const Http::HeaderList expected = {{"Location", "/ok"},
                                       {"Content-Length", "1"},
                                       {"Set-Cookie", "a=1; Expires=Wed, 01 Jan 2099 00:00:00 GMT"},
                                       {"Set-Cookie", "b=2"}};
    EXPECT_EQ(Last.Headers, expected);
    Run({.Url = u"/ok"_s});
    // Cookies are allowed again here, but those of a request without them were never stored.
    EXPECT_THAT(Server.Requests.last().toStdString(), Not(HasSubstr("a=1")));

    // Here the redirect is followed: only the last response is told, and the cookie set on the way
    // already goes along to "/ok".
    Run({.Url = u"/keep"_s});
    EXPECT_EQ(Told, "response 5/5 done");
    EXPECT_EQ(Last.Status, 200);
    EXPECT_THAT(Server.Requests.last().toStdString(), HasSubstr("Cookie: c=3\r\n"));
    Run({.Url = u"/ok"_s, .Headers = {{"Cookie", "sessao=x"}}, .Cookies = false});
    // With the stored cookies left out, the header given by hand goes out alone, without c=3.
    EXPECT_THAT(Server.Requests.last().toStdString(), HasSubstr("Cookie: sessao=x\r\n"));
}

TEST_F(HttpTest, APostGoesOutOnceEvenWhenNobodyAnswers) {
    Run({.Url = u"/ok"_s}); // after a success Qt would try again
    // Forgets the first request, so that the count below is that of the post alone.
    Server.Requests.clear();
    Run({.Url = u"/nothing"_s, .Method = Http::Request::Post, .Body = "{}", .ContentType = "application/json"});
    EXPECT_EQ(Told, "failed");
    ASSERT_EQ(Server.Requests.size(), 1);
    EXPECT_THAT(Server.Requests[0].toStdString(), testing::StartsWith("POST /nothing HTTP/1.1\r\n"));
    EXPECT_THAT(Server.Requests[0].toStdString(), HasSubstr("Content-Type: application/json\r\n"));
    EXPECT_THAT(Server.Requests[0].toStdString(), testing::EndsWith("\r\n\r\n{}"));
}

TEST_F(HttpTest, WhatIsKeptIsAskedForOnce) {
    const QTemporaryDir folder;
    Http::KeepCacheIn(folder.path(), 1'000'000);
    Server.Answers[u"/file"_s] = "HTTP/1.1 200 OK\r\nCache-Control: max-age=1000\r\nContent-Length: 5\r\n\r\nhello";
    // The first is fetched and kept, the second comes from the folder, and the third passes the
    // cache by: two requests for three equal answers.
    for (const bool cache : {true, true, false}) {
        Run({.Url = u"/file"_s, .Cache = cache});
        EXPECT_EQ(Told, "response 5/5 done");
    }
    EXPECT_EQ(Server.Requests.size(), 2);
    // Lets go of the folder before it is deleted at the end of the test.
    Http::KeepCacheIn({}, 0);
}

TEST_F(HttpTest, ACancelledRequestCallsNobody) {
    // The connection stays open after half of the answer, so the request is still on its way when
    // it is cancelled.
    Server.Closing = false;
    const auto cancelled = Send({.Url = u"/half"_s});
    ASSERT_TRUE(WaitUntil([&] { return Told == "response 5/10 "; }));
    Http::Cancel(cancelled);
    // Cancelling what is already gone does no harm.
    Http::Cancel(cancelled);
    ASSERT_TRUE(WaitUntil([&] { return Server.Left == 1; }));

    Send({.Url = u"/half"_s});
    ASSERT_TRUE(WaitUntil([&] { return Told == "response 5/10 "; }));
    // Ending the ties of the owner drops the connection just as a cancel does.
    Mine.EndTies();
    ASSERT_TRUE(WaitUntil([&] { return Server.Left == 2; }));

    // From inside its own callback, which also fails: that is reported, and the client goes on.
    QString reported;
    // The old reporter is put back below, as this one writes to a variable that ends with the
    // test.
    const auto before = SetReporter([&](const QString& text) { reported = text; });
    Send({.Url = u"/ok"_s, .OnResponse = [this](const Http::Answer&) {
              Mine.EndTies();
              throw Failure(u"boom"_s);
          }});
    EXPECT_TRUE(WaitUntil([&] { return !reported.isEmpty(); }));
    SetReporter(before);
    EXPECT_EQ(reported, u"HTTP response: boom"_s);
    // The same owner can be used again after its ties have ended.
    Run({.Url = u"/ok"_s});
    EXPECT_EQ(Told, "response 5/5 done");
}

TEST_F(HttpTest, ASilentServerIsGivenUp) {
    Clock::DriveByHand();
    Server.Closing = false;
    Send({.Url = u"/half"_s, .IdleTimeout = 15'000});
    // These ten seconds pass before the data comes and do not count afterwards: each arrival
    // starts the 15 seconds anew. So 14,999 more are still borne, and the next one ends the
    // request with what had come so far.
    Clock::Advance(10'000);
    ASSERT_TRUE(WaitUntil([&] { return Told == "response 5/10 "; }));
    Clock::Advance(14'999);
    EXPECT_EQ(Told, "response 5/10 ");
    Clock::Advance(1);
    EXPECT_EQ(Told, "response 5/10 failed");
    EXPECT_EQ(Last.Failed, Http::TimeoutError);
    EXPECT_EQ(Last.Body, "hello");
}

TEST_F(HttpTest, AnUnknownCertificateIsRefused) {
    QSslConfiguration own;
    own.setLocalCertificate(QSslCertificate(
        QByteArray::fromBase64("MIIBADCBqAIBATAKBggqhkjOPQQDAjAMMQowCAYDVQQDDAF4MCAXDTI2MTIyMjIzNDYwOVoYDzIxMjYxMTI4M"
                               "jM0NjA5WjAMMQowCAYDVQQDDAF4MFkwEwYHKoZIzj0CAQYIKoZIzj0DAQcDQgAEhGKeUDDLBLgJrW88OcC3yw"
                               "5VQ8fQAZ1LOvxrxLwtzxmAIbTxcE/ELX5FMkUPQkfUHyn3nZhjBaI4gfVHrO4+MjAKBggqhkjOPQQDAgNHADB"
                               "EAiBRfYnPd+Feb/eQm4GkLHrR1nJFMjJlKASwTEzDNJGpjwIgeoq/3hx3k91CVFbml0xIOnGPhXVc0IbMTGjD"
                               "2oj6fhY="),
        QSsl::Der));
    own.setPrivateKey(
        QSslKey(QByteArray::fromBase64("MDECAQEEIITvUWw/WMtOTpcguclrFrYVCvJRzuASuygxp15L7zCsoAoGCCqGSM49AwEH"),
                QSsl::Ec, QSsl::Der));
    // It only has to offer the handshake: the client turns away there, before a request is sent.
    QSslServer server;
    server.setSslConfiguration(own);
    ASSERT_TRUE(server.listen(QHostAddress::LocalHost));
    Run({.Url = u"https://127.0.0.1:%1/ok"_s.arg(server.serverPort())});
    EXPECT_EQ(Told, "failed");
    // Told apart from a broken connection, which would be a NetworkError.
    EXPECT_EQ(Last.Failed, Http::SecurityError) << Last.Message.toStdString();
}

TEST_F(HttpTest, OnlyWebAddressesAreAskedFor) {
    // These throw at once instead of calling OnFailed. They go past the helper, which would turn
    // "a/b" into an address of the server.
    for (const QString& address : {u"file:///etc/hostname"_s, u"ftp://127.0.0.1/a"_s, u"a/b"_s, u"http://"_s})
        EXPECT_THROW(Http::Send(&Mine, {.Url = address}), Failure) << address.toStdString();
}
} // namespace
