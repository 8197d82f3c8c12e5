#pragma once

#include <QTcpServer>

// The loopback address is open to everybody on this machine: other users' programs are turned away at the door.
class HomeServer : public QTcpServer {
public:
    explicit HomeServer(quint16 port = 0); // 0: any that is free

protected:
    void incomingConnection(qintptr descriptor) override;
};
