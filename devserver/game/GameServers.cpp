/*
 * Sets up the two servers a client passes through and the clock of the world behind them. Status
 * admits a login token and answers with the address and port of Gate, where the client sends its
 * token again. Both are built from one cipher, whose random maps are drawn before either server
 * exists. While the object lives, a timer moves the world on every five seconds, and its end has
 * the world keep its players.
 */
#include "devserver/game/GameServers.h"

#include "Resources/Constants/CONST_NETWORK.h"
#include "devserver/World.h"

using namespace CONST_NETWORK;

namespace {
constexpr int TIME_Pulse = 5000;

TPacketCipherServer RandomMaps() {
    TPacketCipherServer cipher(TPacketCipherKeys::Load());
    cipher.InitRandom();
    return cipher;
}
} // namespace

GameServers::GameServers(quint16 statusPort) : GameServers(RandomMaps(), statusPort) {}

GameServers::~GameServers() { World::Here().KeepAll(); }

GameServers::GameServers(const TPacketCipherServer& cipher, quint16 statusPort)
    : Status(cipher, statusPort), Gate(cipher) {
    World::Here().Begin();
    QObject::connect(&FPulse, &QTimer::timeout, [] { World::Here().GoOn(); });
    FPulse.start(TIME_Pulse);
    // Admits is read at the login, not here, so it can still be replaced after construction.
    Status.Answers.Answer<TLoginToken>(
        PACKETID_CS_Login_StatusServerTransmitToken, [this](GamePlayer& player, const TLoginToken& login) {
            // Login stays empty for whoever is turned away, so MayAsk lets nothing but a token
            // through until the connection closes.
            if (!Admits(login)) return player.Leave();
            player.Login = login;
            player.Send(PACKETID_SC_Login_StatusServerTransmitTokenRet,
                        TStatusReply{0, QHostAddress(QHostAddress::LocalHost).toIPv4Address(), Gate.Port()});
        });
    Gate.Answers.Answer<TLoginToken>(PACKETID_CS_Login_GateServerTransmitToken,
                                     [this](GamePlayer& player, const TLoginToken& login) {
                                         if (!Admits(login)) return player.Leave();
                                         player.Login = login;
                                         player.Send(PACKETID_KeepAliveAck); // brings the maps
                                         // A newcomer is asked for a character instead of being
                                         // greeted.
                                         if (Gate.Answers.Newcomers.contains(login.OperatorUserID))
                                             player.Send(PACKETID_SC_CREATECHAR_CreateCharCmd);
                                         else Gate.Answers.Greet(player);
                                     });
    Gate.Answers.Answer(PACKETID_KeepAliveAck, [](GamePlayer& player) { player.Send(PACKETID_KeepAliveAck); });
    Gate.Answers.AddFeatures();
}
