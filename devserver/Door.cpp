/*
 * Lets games in by a greeting, one line of JSON with the key and the player's name. Whoever passes
 * stands in FInside until he disconnects, and has his account added before the welcome is sent.
 * WhenEmpty is called when the last one leaves.
 */
#include "devserver/Door.h"

#include "devserver/DevServer.h"
#include "devserver/World.h"

#include <QTcpSocket>
#include <QTimer>
#include <QUuid>

namespace {
constexpr int TIME_First = 60'000; // for the first one to come
constexpr qint64 GREETING_Most = 4096;
} // namespace

Door::Door(DevServer& server, const QString& welcome)
    : FServer(server), FWelcome(welcome.toUtf8() + '\n'), FKey(QUuid::createUuid().toString(QUuid::Id128)) {
    QObject::connect(&FDoor, &QTcpServer::newConnection, [this] {
        while (QTcpSocket* const guest = FDoor.nextPendingConnection()) {
            QObject::connect(guest, &QTcpSocket::readyRead, [this, guest] { Greet(*guest); });
            QObject::connect(guest, &QTcpSocket::disconnected, [this, guest] { Leave(*guest); });
        }
    });
    QTimer::singleShot(TIME_First, &FDoor, [this] {
        // WhenEmpty must be set by then, as calling an empty function throws.
        if (FInside.isEmpty()) WhenEmpty();
    });
    server.Players.Key = FKey;
    World::Here().TellWay(Value::Entries{{u"port"_s, FDoor.serverPort()}, {u"key"_s, FKey}});
}

// An empty line tells that he plays already.
void Door::Greet(QTcpSocket& guest) {
    // Half a line waits for the next readyRead, unless it has grown beyond 4096 bytes without an
    // end.
    if (!guest.canReadLine()) return guest.bytesAvailable() > GREETING_Most ? guest.abort() : void();
    const Value greeting = Value::FromJsonOrNone(QString::fromUtf8(guest.readLine()));
    const QString player = greeting[u"player"].ToText();
    if (greeting[u"key"].ToText() != FKey || player.isEmpty() || FInside.contains(&guest)) return guest.abort();
    if (FInside.values().contains(player)) {
        guest.write("\n");
        return guest.disconnectFromHost();
    }
    FInside[&guest] = player;
    FServer.Players.Add(player, FKey);
    if (greeting[u"new"].Truth() && !World::Here().Knows(player)) FServer.Login.Newcomers->insert(player);
    guest.write(FWelcome);
}

void Door::Leave(QTcpSocket& guest) {
    guest.deleteLater();
    // A guest who was refused was never in FInside, so his leaving ends nothing.
    if (FInside.remove(&guest) && FInside.isEmpty()) WhenEmpty();
}
