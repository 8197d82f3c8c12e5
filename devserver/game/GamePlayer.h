#pragma once

#include "Foundation/Network/TTransceiverServer.h"
#include "Platform/Errors.h"
#include "Platform/Fields.h"
#include "Processors/Game/Login/LoginPackets.h"

#include <QTcpSocket>
#include <QTimer>

#include <functional>

// One client's connection with a game server.
class GamePlayer {
public:
    GamePlayer(QTcpSocket* socket, const TPacketCipherServer& cipher) : FSocket(socket), FTransceiver(cipher) {}

    static inline int Delay = 0; // milliseconds that whatever is sent needs, as from a server far away

    TLoginToken Login;           // who it is, once it has said so
    quint32 MainHero = 11100001; // its character, once it has come in

    template <class... Fields> void Send(quint32 identifier, const Fields&... fields) {
        ByteBuffer data;
        (Wire<Fields>::Write(data, fields), ...);
        const QByteArray frame = FTransceiver.Frame(identifier, data.Bytes());
        if (Delay == 0) FSocket->write(frame);
        else After(Delay, [socket = FSocket, frame] { socket->write(frame); });
    }
    // Later, if the player is still there.
    void After(int milliseconds, std::function<void()> run) {
        QTimer::singleShot(milliseconds, Qt::PreciseTimer, FSocket, Sound(std::move(run))); // others may come too early
    }
    // Again and again, as long as the connection lasts. Another one under the same name takes its place.
    void Every(int milliseconds, const QString& name, std::function<void()> run) {
        delete FSocket->findChild<QTimer*>(name);
        auto* timer = new QTimer(FSocket);
        timer->setObjectName(name);
        QObject::connect(timer, &QTimer::timeout, FSocket, Sound(std::move(run)));
        timer->start(milliseconds);
    }
    void Leave() { // after what was sent before
        if (Delay == 0) FSocket->disconnectFromHost();
        else After(Delay, [socket = FSocket] { socket->disconnectFromHost(); });
    }
    // When nothing of this connection runs any more.
    void WhenGone(std::function<void()> run) { QObject::connect(FSocket, &QObject::destroyed, std::move(run)); }

private:
    // An error costs this one time, not the servers.
    static std::function<void()> Sound(std::function<void()> run) {
        return [run = std::move(run)] { Guarded("Later", run); };
    }

    friend class GameServer;
    QTcpSocket* FSocket;
    TTransceiverServer FTransceiver;
};
