#pragma once

#include "devserver/HomeServer.h"
#include "devserver/game/GameAnswers.h"

// Speaks the game's protocol on the loopback address.
class GameServer {
public:
    explicit GameServer(const TPacketCipherServer& cipher, quint16 port = 0); // 0: any that is free

    quint16 Port() const { return FServer.serverPort(); }
    const std::vector<std::shared_ptr<GamePlayer>>& Players() const { return FPlayers; } // connected now

    GameAnswers Answers;
    std::function<void(GamePlayer&, quint32 identifier, const QByteArray& data)> OnPacket; // each that comes in

private:
    void Accept();
    bool MayAsk(const GamePlayer& player, quint32 identifier) const;
    void Receive(GamePlayer& player);

    TPacketCipherServer FCipher;
    std::vector<std::shared_ptr<GamePlayer>> FPlayers;
    HomeServer FServer;
};
