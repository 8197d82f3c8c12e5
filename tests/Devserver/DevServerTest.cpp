/*
 * Starts a DevServer on a temporary folder and checks, mostly through real HTTP requests, what it
 * answers for login, game files, purchases, accounts, reports and pages. The fixture owns the
 * folder, the server and one session cookie; after LogIn that cookie goes out with later requests,
 * so the order of requests decides between answers such as 401 and 200. Tests also reach into the
 * server's members and World::Here(), to prepare a state or to see what a request changed. Two
 * tests speak over raw sockets as well, one of them from a process of another user.
 */
#include "devserver/DevServer.h"
#include "devserver/Door.h"
#include "devserver/World.h"

#include "Platform/Http.h"
#include "Platform/Store.h"
#include "devserver/game/BattleReport.h"
#include "tests/Wait.h"

#include <QDir>
#include <QProcess>
#include <QRegularExpression>
#include <QTcpSocket>
#include <QTemporaryDir>
#include <QThread>
#include <QUrlQuery>

#include <arpa/inet.h>
#include <gmock/gmock.h>
#include <unistd.h>

namespace {
struct DevServerTest : testing::Test {
    // The password holds a plus, a space and an ampersand, so that a login works only if the form
    // is decoded properly.
    DevServerTest() : Server(FolderWithContent()) { Server.Players.Add(u"ana"_s, u"a+b &c"_s); }

    // Puts "secret" beside the content folder, not in it, so that a request can try to climb out.
    // The current version is 2, but the texture lies under 1.
    QString FolderWithContent() {
        Write(u"secret"_s, "no");
        Write(u"content/version.txt"_s, "2");
        Write(u"content/2/resource_2.xml"_s, "<Resources/>");
        // The length is given because the bytes begin with a zero, at which a plain C string would
        // end.
        Write(u"content/1/Resources/Textures/Lobby/000007D0.TexClient"_s, QByteArray("\0\xFFpixels", 8));
        Write(u"content/fundo/fundo.jpg"_s, "picture");
        return Folder.filePath(u"content"_s);
    }
    // Must return void, as ASSERT_TRUE leaves the function with a bare return.
    void Write(const QString& path, const QByteArray& bytes) const {
        QFile file(Folder.filePath(path));
        QDir().mkpath(QFileInfo(file).path());
        ASSERT_TRUE(file.open(QIODevice::WriteOnly) && file.write(bytes) == bytes.size());
    }

    // Asks as the launcher does.
    Http::Answer Ask(Http::Request request) {
        request.Url = Server.Address() + request.Url;
        // With redirects followed, a test could not see the 303 that a login or the dev page
        // answers.
        request.Cookies = request.Redirects = false;
        if (!Cookie.isEmpty()) request.Headers += {"Cookie", Cookie};
        std::optional<Http::Answer> got;
        // A failure fills the same variable as a success, so the wait ends either way and the
        // caller can look at Failed.
        request.OnDone = request.OnFailed = [&](const Http::Answer& answer) { got = answer; };
        Owner mine;
        Http::Send(&mine, std::move(request));
        EXPECT_TRUE(WaitUntil([&] { return got.has_value(); }));
        // If the wait ran out, an empty answer lets the test go on to its own expectations instead
        // of reading an empty optional.
        return got.value_or(Http::Answer());
    }
    Http::Answer Post(const QString& path, const QByteArray& body, const Http::HeaderList& headers = {}) {
        return Ask({.Url = path, .Method = Http::Request::Post, .Body = body, .Headers = headers});
    }
    Http::Answer PostFromPage(const QString& path, const QByteArray& body) { // as a browser does it
        // An origin is scheme, host and port without a path, so the last character of the address,
        // its slash, goes.
        return Post(path, body, {{"Origin", Server.Address().chopped(1).toUtf8()}});
    }
    Value AskJson(const QString& path) { return Value::FromJson(Ask({.Url = path}).Body); }
    void LogIn() {
        // Decodes to the password given in the constructor: %2B is the plus, + the space and %26
        // the ampersand.
        const Http::Answer answer = Post(u"entrar"_s, "usuario=ana&senha=a%2Bb+%26c&lembrar=on");
        EXPECT_EQ(answer.Status, 303);
        // A cookie is sent back as name=value alone, so the attributes from the first semicolon on
        // are cut off.
        for (const auto& [name, value] : answer.Headers)
            if (name == "Set-Cookie") Cookie = value.left(value.indexOf(';'));
        EXPECT_TRUE(Cookie.startsWith("sessao=")) << Cookie.toStdString();
    }

    // Must stay above Server: members are built in this order, and Server's argument already
    // writes into Folder. In reverse, the server is gone before its folder is removed.
    QTemporaryDir Folder;
    DevServer Server;
    QByteArray Cookie;
};

TEST_F(DevServerTest, LeadsFromTheLoginToTheFilesOfTheGame) {
    EXPECT_EQ(Post(u"entrar"_s, "usuario=ana&senha=x&lembrar=").Status, 400);
    EXPECT_EQ(Post(u"jogar"_s, "servidor=0").Status, 401);
    EXPECT_EQ(AskJson(u"api/status"_s)[u"online"].ToInt(), 0);
    LogIn();
    EXPECT_EQ(AskJson(u"api/status"_s)[u"online"].ToInt(), 1);

    Server.Login.Parameters[u"isNew"_s] = u"1"_s;
    const QString page = QString::fromUtf8(Post(u"jogar"_s, "servidor=0").Body);
    // The parameters are a query string inside an HTML attribute, where & is written &amp;. That
    // is undone before parsing, or the second name would read "amp;..." and not be found.
    const auto holder = QRegularExpression(u"name=\"parametros\"\\s+value=\"([^\"]*)\""_s).match(page);
    const QUrlQuery parameters(holder.captured(1).replace(u"&amp;"_s, u"&"_s));
    const auto parameter = [&](const QString& name) { return parameters.queryItemValue(name, QUrl::FullyDecoded); };
    EXPECT_EQ(parameter(u"username"_s), u"ana"_s);
    EXPECT_EQ(parameter(u"isNew"_s), u"1"_s);
    EXPECT_FALSE(parameter(u"token"_s).isEmpty());
    EXPECT_EQ(parameter(u"gatewayPort"_s).toInt(), Server.Game.Status.Port());
    const QString root = parameter(u"cdnRoot"_s).mid(1);

    // With version 2 the first path becomes 2/resource_2.xml. The texture is found under 1 but not
    // under 2, so one version doesn't fall back on another. A folder is no file, and the slash in
    // the climbing path is encoded so that the client doesn't resolve the dots itself.
    struct {
        QString Path;
        qint32 Status;
        QByteArray Body;
    } const files[] = {
        {u"%1/resource_%1.xml"_s.arg(parameter(u"version"_s)), 200, "<Resources/>"},
        {u"1/Resources/Textures/Lobby/000007D0.TexClient"_s, 200, QByteArray("\0\xFFpixels", 8)},
        {u"fundo/fundo.jpg"_s, 200, "picture"},
        {u"2/Resources/Textures/Lobby/000007D0.TexClient"_s, 404, ""},
        {u"1"_s, 404, ""},
        {u"..%2Fsecret"_s, 404, ""},
    };
    for (const auto& [path, status, body] : files) {
        const Http::Answer answer = Ask({.Url = root + path});
        EXPECT_EQ(answer.Status, status) << path.toStdString();
        EXPECT_EQ(answer.Body, body) << path.toStdString();
    }
}

TEST_F(DevServerTest, SellsGold) {
    const auto buy = [&](const QByteArray& body) {
        const Http::Answer answer = Post(u"recarga/pedidos"_s, body);
        return std::pair(answer.Status, Value::FromJson(answer.Body)[u"pedido"]);
    };
    EXPECT_EQ(Ask({.Url = u"recarga/estado"_s}).Status, 401);
    LogIn();
    EXPECT_FALSE(AskJson(u"recarga/estado"_s)[u"termos"][u"aceito"].Truth());
    // Without the terms accepted an order gets 428. The next one accepts them, and this is
    // remembered: the later orders of p1 don't repeat it.
    EXPECT_EQ(buy(R"({"pacote":"p2"})").first, 428);
    const auto [status, order] = buy(R"({"pacote":"p2","aceiteTermos":"1","metodo":"mercadopago"})");
    EXPECT_EQ(status, 201);
    EXPECT_EQ(order[u"status"].ToText(), u"pendente"_s);
    EXPECT_TRUE(order[u"pix"][u"qrSvg"].ToText().contains(u"M2 2h1"_s));

    // Paying twice must count once: the balance below is 525, not 1050.
    Server.TopUp.Pay(order[u"id"].ToInt());
    Server.TopUp.Pay(order[u"id"].ToInt());
    EXPECT_EQ(AskJson(u"recarga/pedidos/1"_s)[u"pedido"][u"status"].ToText(), u"pago"_s);
    EXPECT_EQ(Post(u"recarga/pedidos/1/cancelar"_s, "{}").Status, 409);
    const Value state = AskJson(u"recarga/estado"_s);
    EXPECT_EQ(state[u"saldo"][u"ouro"].ToInt(), 525);
    // Compared as text, so the order of the keys counts too. Level 5 is reached at 1000, and 1000
    // - 525 leaves 475.
    EXPECT_EQ(state[u"vip"].ToJson(),
              R"({"nivel":4,"experiencia":525,"proximo":{"nivel":5,"desde":500,"alvo":1000,"faltam":475}})");

    EXPECT_EQ(buy(R"({"pacote":"p1"})").first, 201);
    EXPECT_EQ(Post(u"recarga/pedidos/2/cancelar"_s, "{}").Status, 200);
    // Orders are now paid as they are made. ClosedBecause, set below, still wins over this and
    // gives 409.
    Server.TopUp.Free = true;
    EXPECT_EQ(buy(R"({"pacote":"p1"})").second[u"status"].ToText(), u"pago"_s);
    Server.TopUp.ClosedBecause = u"Fechada"_s;
    EXPECT_EQ(buy(R"({"pacote":"p1"})").first, 409);
    const Player& ana = World::Here().Named(u"ana"_s); // what he buys is his character's
    // 525 from p2 and 100 from the free p1; the cancelled and the refused order add nothing.
    EXPECT_EQ(ana.Character.Gold, 625);
    EXPECT_EQ(ana.Character.VipLevel, 4);

    Server.Players.Add(u"bia"_s, u"b"_s);
    Cookie = "sessao=" + Server.Players.LogIn(u"bia"_s, u"b"_s).toUtf8();
    // Order 1 exists but is ana's, so for bia it is as if there were none.
    EXPECT_EQ(Ask({.Url = u"recarga/pedidos/1"_s}).Status, 404);
}

TEST_F(DevServerTest, FailsAsItIsTold) {
    LogIn();
    // Fails two requests to this path; the third is answered normally.
    Server.Web.Misbehave(u"jogar"_s, 502, 2);
    EXPECT_EQ(Post(u"jogar"_s, "").Status, 502);
    EXPECT_EQ(Post(u"jogar"_s, "").Status, 502);
    EXPECT_EQ(Post(u"jogar"_s, "").Status, 200);

    const QString file = u"conteudo/fundo/fundo.jpg"_s;
    Server.Web.Misbehave(u"conteudo/"_s, WebServer::HalfABody);
    EXPECT_EQ(Ask({.Url = file}).Failed, Http::NetworkError);
    // Given without a count, the silence is used up by one request: the one after it gets the
    // picture.
    Server.Web.Misbehave(u"conteudo/"_s, WebServer::Silence);
    EXPECT_EQ(Ask({.Url = file, .IdleTimeout = 50}).Failed, Http::TimeoutError);
    EXPECT_EQ(Ask({.Url = file}).Body, "picture");

    Server.Login.Maintenance = true;
    EXPECT_EQ(AskJson(u"api/status"_s)[u"jogo"].ToText(), u"manutencao"_s);
    EXPECT_EQ(Post(u"jogar"_s, "").Status, 503);
    // Sets two things at once. The 401 below shows both: no more 503, and the cookie's session has
    // ended.
    EXPECT_EQ(PostFromPage(u"dev"_s, "maintenance=0&end").Status, 303); // to the page itself
    EXPECT_EQ(Post(u"jogar"_s, "").Status, 401);
}

TEST_F(DevServerTest, ItsPageSetsWhatAPlayerHasAndLetsHimBeginAnew) {
    World::Here().Named(u"ana"_s).Join(11100001, 5, 1);
    PostFromPage(u"dev"_s, "player=ana&set=Bonus+gold&to=7");
    EXPECT_EQ(World::Here().Named(u"ana"_s).Character.GiftCertificate, 7);
    World::Here().Named(u"ana"_s).Beginner = true;
    PostFromPage(u"dev"_s, "player=ana&anew=");
    EXPECT_FALSE(World::Here().Knows(u"ana"_s));
    EXPECT_TRUE(Server.Login.Newcomers->contains(u"ana"_s));
}

TEST_F(DevServerTest, APageFromElsewhereChangesNothing) {
    World::Here().Named(u"ana"_s).Join(11100001, 5, 1);
    const QByteArray anew = "player=ana&anew=";
    // A GET, such as an image tag would cause, must not act. Its answer isn't looked at; the last
    // line of the test shows that ana is still known.
    Ask({.Url = u"dev?player=ana&anew"_s}); // as a picture
    // No origin, a foreign one, and "null", which browsers send for pages without an origin of
    // their own, such as sandboxed frames.
    for (const Http::HeaderList& headers :
         {Http::HeaderList(), {{"Origin", "http://example.com"}}, {{"Origin", "null"}}})
        EXPECT_EQ(Post(u"dev"_s, anew, headers).Status, 403);
    EXPECT_EQ(Post(u"criar"_s, "usuario=rui&senha=x", {{"Origin", "http://example.com"}}).Status, 403);
    // Host and Origin agree here, so comparing them with each other isn't enough: the host itself
    // must be the server's. That holds for reading the page, too.
    const Http::HeaderList renamed{{"Host", "example.com"}, {"Origin", "http://example.com"}};
    EXPECT_EQ(Post(u"dev"_s, anew, renamed).Status, 403);
    EXPECT_EQ(Ask({.Url = u"dev"_s, .Headers = renamed}).Status, 403);
    EXPECT_TRUE(World::Here().Knows(u"ana"_s));
}

TEST_F(DevServerTest, AnotherUserOfTheMachineIsTurnedAway) {
    if (getuid() != 0) GTEST_SKIP() << "Only root can be somebody else";
    const quint16 port = Server.Web.serverPorts()[0];
    QTcpSocket own; // he can't have its address, but its port
    own.connectToHost(QHostAddress::LocalHost, port);
    ASSERT_TRUE(own.waitForConnected());
    // Waits reads a line of the answer before it ends, Aborts resets the connection, and HangsUp
    // closes it in the usual way. HangsUp comes last in the loop because the port may stay taken
    // after it.
    enum TEnd { Waits, Aborts, HangsUp };
    // Runs in the child between fork and exec, hence bare system calls, and _exit, which skips the
    // parent's exit handlers. The user changes first, so that the socket belongs to the new one.
    const auto beSomebodyElse = [port, taken = own.localPort()](TEnd end) {
        if (setuid(65534) < 0) _exit(1);
        const int line = socket(AF_INET, SOCK_STREAM, 0);
        const linger atOnce{end != HangsUp, 0}; // which frees the port, too
        setsockopt(line, SOL_SOCKET, SO_LINGER, &atOnce, sizeof atOnce);
        const auto at = [](quint32 address, quint16 port) {
            return sockaddr_in{.sin_family = AF_INET, .sin_port = htons(port), .sin_addr = {htonl(address)}};
        };
        const sockaddr_in from = at(INADDR_LOOPBACK + 1, taken), to = at(INADDR_LOOPBACK, port);
        if (bind(line, reinterpret_cast<const sockaddr*>(&from), sizeof from) < 0 ||
            connect(line, reinterpret_cast<const sockaddr*>(&to), sizeof to) < 0 || dup2(line, 3) < 0)
            _exit(1);
    };
    for (const TEnd end : {Waits, Aborts, HangsUp}) {
        QProcess other;
        other.setChildProcessModifier([=] { beSomebodyElse(end); });
        // The body is 19 bytes long, as Content-Length says. The echo proves that the setup before
        // exec succeeded, as a failure there exits before bash starts.
        other.start(u"bash"_s, {u"-c"_s, uR"(
            echo there
            printf 'POST /criar HTTP/1.1\r\nHost: 127.0.0.1:%1\r\nContent-Length: 19\r\n\r\nusuario=rui&senha=x' >&3
            %2)"_s.arg(port)
                                             .arg(end == Waits ? u"head -1 <&3"_s : QString())});
        if (end != Waits && other.waitForFinished()) QThread::msleep(100); // before the server looks
        EXPECT_TRUE(WaitUntil([&] { return other.state() == QProcess::NotRunning; }));
        // In the Waits round head would print a line of any answer, so this exact output also
        // means that none came.
        EXPECT_EQ(other.readAll(), "there\n") << end;
        EXPECT_EQ(Post(u"entrar"_s, "usuario=rui&senha=x").Status, 400) << end;
    }
}

TEST_F(DevServerTest, GamesComeInWithTheKeyThatOnlyItsOwnerCanRead) {
    World::Here().KeepIn(Folder.filePath(u"mundo"_s));
    Door door(Server, u"Oi"_s);
    int ends = 0;
    door.WhenEmpty = [&] { ++ends; };
    QFile lock(Folder.filePath(u"mundo/em-uso"_s));
    EXPECT_FALSE(lock.permissions() & (QFile::ReadGroup | QFile::ReadOther));
    ASSERT_TRUE(lock.open(QFile::ReadOnly));
    const Value way = Value::FromJson(QString::fromUtf8(lock.readAll()));
    const QString key = way[u"key"].ToText();

    // Sends one line of JSON and returns the line that comes back, or nothing if the door hangs
    // up. Qt keeps what is written until the connection stands.
    const auto come = [&](QTcpSocket& game, const QString& with, const QString& player) {
        game.abort();
        game.connectToHost(QHostAddress::LocalHost, quint16(way[u"port"].ToUInt()));
        game.write(Value(Value::Entries{{u"key"_s, with}, {u"player"_s, player}, {u"new"_s, true}}).ToJson() + '\n');
        EXPECT_TRUE(WaitUntil([&] { return game.canReadLine() || game.state() == QTcpSocket::UnconnectedState; }));
        return game.readLine();
    };
    QTcpSocket first, second, again, stranger;
    // A wrong key ends the connection without a word, the right one brings the greeting, and a
    // player who is already in gets an empty line.
    EXPECT_EQ(come(stranger, u"x"_s, u"rui"_s), "");
    EXPECT_EQ(come(first, key, u"rui"_s), "Oi\n");
    EXPECT_EQ(come(again, key, u"rui"_s), "\n");
    EXPECT_EQ(come(second, key, u"bia"_s), "Oi\n");
    EXPECT_TRUE(Server.Login.Newcomers->contains(u"bia"_s));
    // The key from the file also serves as the player's password.
    EXPECT_FALSE(Server.Players.LogIn(u"bia"_s, key).isEmpty());
    first.abort();
    EXPECT_EQ(come(again, key, u"rui"_s), "Oi\n"); // the others are still there
    EXPECT_EQ(ends, 0);
    again.abort();
    second.abort();
    // The door notices the closed sockets only as events are handled, hence the wait. Bia kept it
    // from being empty when first left.
    EXPECT_TRUE(WaitUntil([&] { return ends == 1; }));
}

TEST_F(DevServerTest, TakesTheReportsOfLauncherAndClient) {
    // The text must be split at & before it is decoded, or a%26b would break in two.
    Ask({.Url = u"diag/erro?n=1&m=%5Bapp%5D%20a%26b%2Bc&p=app%200.1.18"_s});
    Ask({.Url = u"conteudo/diag/erro?n=0&m=%5Bjogo%5D&p=camadas"_s});
    // Fatal, as the lines below index into the list.
    ASSERT_EQ(Server.Diagnostics.Lines.size(), 2);
    EXPECT_EQ(Server.Diagnostics.Lines[0].Number, 1);
    EXPECT_EQ(Server.Diagnostics.Lines[0].Text, u"[app] a&b+c"_s);
    EXPECT_EQ(Server.Diagnostics.Lines[0].Detail, u"app 0.1.18"_s);
    EXPECT_EQ(Server.Diagnostics.Lines[1].Text, u"[jogo]"_s);
}

TEST_F(DevServerTest, HasThePagesToWhichTheGameLeads) {
    // The parameters hold full addresses, and Ask puts the server's own in front again, so it is
    // cut off here.
    for (const QString& name : {u"officeurl"_s, u"support"_s, u"discord"_s})
        EXPECT_EQ(Ask({.Url = Server.Login.Parameters[name].mid(Server.Address().size())}).Status, 200)
            << name.toStdString();
}

TEST_F(DevServerTest, MakesAccounts) {
    World::Here().Named(u"teo"_s).Join(11100001, 1, 1); // he plays by the game's own key
    // Ana has an account, teo is known to the world without one, and the last name has 21
    // characters.
    for (const QByteArray user : {"ana", "teo", "nomes-de-vinte-letras"})
        EXPECT_EQ(Post(u"criar"_s, "usuario=" + user + "&senha=x").Status, 400) << user.toStdString();
    Store::UseFolder(Folder.filePath(u"site"_s));
    Server.Players.KeepMade(Store::Named(u"contas"_s));
    EXPECT_EQ(Post(u"criar"_s, "usuario=rui&senha=x").Status, 200);
    EXPECT_EQ(Post(u"entrar"_s, "usuario=rui&senha=x").Status, 303);

    Accounts next; // at the next start
    Store::UseFolder(Folder.filePath(u"site"_s));
    next.KeepMade(Store::Named(u"contas"_s));
    EXPECT_EQ(next.LogIn(u"rui"_s, u"y"_s), QString());
    // The same account gives the same session text in both objects, so a cookie from before a
    // restart still fits.
    EXPECT_EQ(next.LogIn(u"rui"_s, u"x"_s), Server.Players.LogIn(u"rui"_s, u"x"_s));

    // The account must work all the same, held in memory.
    Store::UseFolder(Folder.filePath(u"secret"_s)); // a file: nothing can be kept in it
    Server.Players.KeepMade(Store::Named(u"contas"_s));
    EXPECT_EQ(Post(u"criar"_s, "usuario=bia&senha=x").Status, 200);
    EXPECT_EQ(Post(u"entrar"_s, "usuario=bia&senha=x").Status, 303);
}

TEST_F(DevServerTest, ShowsFightsAgain) {
    const auto fight = FightBattle(3);
    // A name with markup in it must reach the page escaped, as text.
    fight->PlayerInfo_1.RoleBattleInfos[0]->RoleName = u"<i>Ana"_s;
    const QString page = Server.Login.Parameters[u"fightreporturl"_s].mid(Server.Address().size()) + u"?rid="_s;
    const Http::Answer answer = Ask({.Url = page + FightPages::Keep(fight) + u"&aid=1&t=1"_s});
    EXPECT_EQ(answer.Status, 200);
    EXPECT_TRUE(answer.Body.contains("Turno 1") && answer.Body.contains("&lt;i&gt;Ana"));
    EXPECT_FALSE(answer.Body.contains("<i>Ana"));
    EXPECT_EQ(Ask({.Url = page + u"x"_s}).Status, 404);
}
} // namespace
