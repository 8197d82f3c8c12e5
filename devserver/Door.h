#pragma once

#include "devserver/HomeServer.h"

#include <QHash>

struct DevServer;

// Where games come into this world. Each says who plays there, and stays connected as long as it runs. Only who can
// read the key that the world leaves in its folder is let in.
class Door {
public:
    Door(DevServer& server, const QString& welcome); // what those who come in are told

    std::function<void()> WhenEmpty; // the last one has left, or nobody has come

private:
    void Greet(QTcpSocket& guest);
    void Leave(QTcpSocket& guest);

    DevServer& FServer;
    const QByteArray FWelcome;
    const QString FKey;
    QHash<QTcpSocket*, QString> FInside; // who plays in each
    HomeServer FDoor;
};
