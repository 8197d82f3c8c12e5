#include "devserver/HomeServer.h"

#include "Platform/Errors.h"

#include <QFile>
#include <QTcpSocket>

#include <arpa/inet.h>
#include <unistd.h>

namespace {
// The kernel tells whose the other end of a connection is.
bool IsFromAnotherUser(const QTcpSocket& socket) {
    const auto end = [](const QHostAddress& address, quint16 port) { // as the kernel writes it
        return QString::asprintf("%08X:%04X", htonl(address.toIPv4Address()), port).toLatin1();
    };
    const QByteArray there = end(socket.peerAddress(), socket.peerPort()),
                     here = end(socket.localAddress(), socket.localPort()), user = QByteArray::number(getuid());
    bool areTold = false;
    for (const QString& name : {u"/proc/net/tcp"_s, u"/proc/net/tcp6"_s}) {
        QFile connections(name);
        if (!connections.open(QFile::ReadOnly)) continue;
        areTold = true;
        for (const QByteArray& line : connections.readAll().split('\n')) {
            if (!line.contains(there)) continue;
            const auto columns = line.simplified().split(' ');
            if (columns.value(1).endsWith(there) && columns.value(2).endsWith(here) && columns.value(9) != "0")
                return columns.value(7) != user;
        }
    }
    return areTold; // who has hung up is no longer among them, or nobody's: it may have been anybody
}
} // namespace

HomeServer::HomeServer(quint16 port) {
    if (!listen(QHostAddress::LocalHost, port)) throw Failure(u"Port %1 is taken"_s.arg(port));
}

void HomeServer::incomingConnection(qintptr descriptor) {
    auto* const socket = new QTcpSocket(this);
    if (socket->setSocketDescriptor(descriptor) && !IsFromAnotherUser(*socket)) addPendingConnection(socket);
    else delete socket;
}
