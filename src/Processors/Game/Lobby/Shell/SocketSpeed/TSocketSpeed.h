#pragma once

#include "Platform/Session.h"
#include "Platform/Tcp.h"

// Measures how long a connection to the game server takes, for the report of one that was lost. It goes through its
// servers up to the first that accepts, and sends nothing.
class TSocketSpeed : public Owner {
public:
    static constexpr quint32 CONST_TIMEOUT = 3000;
    static constexpr quint32 TIME_None = 0xFFFFFFFF;

    TSocketSpeed();
    void AddServerInfo(const QString& host, quint32 port);
    void Clear();
    void Start(); // anew, if it runs

    // The server, and the milliseconds that it took. No server and TIME_None: none accepted.
    std::function<void(const QString& host, quint32 port, quint32 milliseconds)> EndCallBack;

private:
    void StartConnect();
    void SocketOnConnect();
    void Next();

    struct TServer {
        QString Host;
        quint32 Port;
    };
    QList<TServer> FServers;
    qsizetype FCurrent = 0;
    qint64 FStartTick = 0;
    TcpClient FSocket;
};
inline constexpr Single<TSocketSpeed> SSocketSpeed;
