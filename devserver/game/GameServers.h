#pragma once

#include "devserver/game/GameServer.h"

// The two that a client logs in to, one after the other.
class GameServers {
public:
    explicit GameServers(quint16 statusPort = 0);
    ~GameServers();

    GameServer Status, Gate;
    std::function<bool(const TLoginToken&)> Admits = [](const TLoginToken&) { return true; };

private:
    GameServers(const TPacketCipherServer& cipher, quint16 statusPort); // for both: a client carries the maps over

    QTimer FPulse; // of the players' world
};
