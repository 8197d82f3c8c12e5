#pragma once

#include "Foundation/Network/TTransceiverServer.h"
#include "Platform/Fields.h"
#include "Processors/Game/Login/LoginPackets.h"

#include <QTcpSocket>
#include <QTimer>

// One client's connection with a game server.
class GamePlayer {
public:
    GamePlayer(QTcpSocket* socket, const TPacketCipherServer& cipher) : FSocket(socket), FTransceiver(cipher) {}

    TLoginToken Login; // who it is, once it has said so

    template <class... Fields> void Send(quint32 identifier, const Fields&... fields) {
        ByteBuffer data;
        (Wire<Fields>::Write(data, fields), ...);
        FSocket->write(FTransceiver.Frame(identifier, data.Bytes()));
    }
    // Later, if the player is still there.
    void After(int milliseconds, std::function<void()> run) {
        QTimer::singleShot(milliseconds, FSocket, std::move(run));
    }
    void Leave() { FSocket->disconnectFromHost(); }

private:
    friend class GameServer;
    QTcpSocket* FSocket;
    TTransceiverServer FTransceiver;
};
