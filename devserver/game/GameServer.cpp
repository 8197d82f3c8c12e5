#include "devserver/game/GameServer.h"

#include "devserver/World.h"

using namespace CONST_NETWORK;

namespace {
constexpr qsizetype SIZE_Longest = 64 << 10; // of what is asked: players write 400 characters at most

// Who plays by this connection: nobody before he has come in, or once he plays by another one.
Player* WhoPlaysBy(const GamePlayer& connection) {
    if (connection.Login.OperatorUserID.isEmpty()) return nullptr;
    Player& player = Player::Of(connection);
    return player.Connection == &connection ? &player : nullptr;
}
} // namespace

GameServer::GameServer(const TPacketCipherServer& cipher, quint16 port) : FCipher(cipher), FServer(port) {
    QObject::connect(&FServer, &QTcpServer::newConnection, [this] { Accept(); });
}

void GameServer::Accept() {
    while (QTcpSocket* socket = FServer.nextPendingConnection()) {
        socket->setSocketOption(QAbstractSocket::LowDelayOption, 1); // an answer's second packet doesn't wait
        const auto player = FPlayers.emplace_back(std::make_shared<GamePlayer>(socket, FCipher));
        QObject::connect(socket, &QTcpSocket::readyRead, [this, player] { Receive(*player); });
        QObject::connect(socket, &QTcpSocket::disconnected, [this, player, socket] {
            if (Player* const state = WhoPlaysBy(*player)) World::Here().Leave(*state);
            std::erase(FPlayers, player);
            socket->deleteLater();
        });
    }
}

// Before the token nothing but the token, and before there is a character only its making.
bool GameServer::MayAsk(const GamePlayer& player, quint32 identifier) const {
    const QString& account = player.Login.OperatorUserID;
    switch (identifier) {
    case PACKETID_CS_Login_StatusServerTransmitToken:
    case PACKETID_CS_Login_GateServerTransmitToken:
        return account.isEmpty();
    case PACKETID_KeepAliveAck:
        return !account.isEmpty();
    case PACKETID_CS_CREATECHAR_CreateChar:
        return Answers.Newcomers.contains(account);
    default:
        return WhoPlaysBy(player);
    }
}

void GameServer::Receive(GamePlayer& player) {
    const bool sound = Guarded("Game server", [&] {
        player.FTransceiver.Receive(player.FSocket->readAll(), [&](quint32 identifier, ByteBuffer& data) {
            if (data.Length() > SIZE_Longest) throw Failure(u"Nobody asks as much"_s);
            if (OnPacket) OnPacket(player, identifier, data.Bytes().mid(data.Position()));
            if (!MayAsk(player, identifier)) return;
            // A request that can't be answered costs its answer, not the connection.
            Guarded("Answer to " + QByteArray::number(identifier, 16),
                    [&] { Answers.Reply(player, identifier, data); });
        });
    });
    if (!sound) player.FSocket->abort();
}
