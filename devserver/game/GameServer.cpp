#include "devserver/game/GameServer.h"

#include "devserver/World.h"

GameServer::GameServer(const TPacketCipherServer& cipher, quint16 port) : FCipher(cipher) {
    if (!FServer.listen(QHostAddress::LocalHost, port)) throw Failure(u"Port %1 is taken"_s.arg(port));
    QObject::connect(&FServer, &QTcpServer::newConnection, [this] { Accept(); });
}

void GameServer::Accept() {
    while (QTcpSocket* socket = FServer.nextPendingConnection()) {
        const auto player = FPlayers.emplace_back(std::make_shared<GamePlayer>(socket, FCipher));
        QObject::connect(socket, &QTcpSocket::readyRead, [this, player] { Receive(*player); });
        QObject::connect(socket, &QTcpSocket::disconnected, [this, player, socket] {
            if (Player& state = Player::Of(*player); state.Connection == player.get()) World::Here().Leave(state);
            std::erase(FPlayers, player);
            socket->deleteLater();
        });
    }
}

void GameServer::Receive(GamePlayer& player) {
    const bool sound = Guarded("Game server", [&] {
        player.FTransceiver.Receive(player.FSocket->readAll(), [&](quint32 identifier, ByteBuffer& data) {
            if (OnPacket) OnPacket(player, identifier, data.Bytes().mid(data.Position()));
            // A request that can't be answered costs its answer, not the connection.
            Guarded("Answer to " + QByteArray::number(identifier, 16),
                    [&] { Answers.Reply(player, identifier, data); });
        });
    });
    if (!sound) player.FSocket->abort();
}
