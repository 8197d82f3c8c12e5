#pragma once

#include "Foundation/Common/Stubs/Held.h"
#include "Foundation/Crypto/TPacketCipher.h"
#include "Foundation/Network/TPacketFrames.h"
#include "Foundation/Network/TPoolPacket.h"
#include "Platform/Tcp.h"
#include "Resources/Constants/CONST_NETWORK.h"

#include <deque>

// The client's one connection to the game server: first to the status server, then to the gate server. What arrives is
// read once a frame and queued as packets; what the socket tells is queued as a packet of its own (PACKETID_Socket*).
class TTransceiver : public Owner {
public:
    static constexpr qint32 CONNECTIONSTATE_Disconnected = CONST_NETWORK::CONNECTIONSTATE_Disconnected;
    static constexpr qint32 CONNECTIONSTATE_Connecting = CONST_NETWORK::CONNECTIONSTATE_Connecting;
    static constexpr qint32 CONNECTIONSTATE_Connected = CONST_NETWORK::CONNECTIONSTATE_Connected;
    static constexpr qint32 CONNECTIONSTATE_Failed = CONST_NETWORK::CONNECTIONSTATE_Failed;

    explicit TTransceiver(TPoolPacket& pool);

    const QString& ServerHost() const { return FServerHost; }
    void SetServerHost(const QString& host) { FServerHost = host; }
    qint32 ServerPort() const { return FServerPort; }
    void SetServerPort(qint32 port) { FServerPort = port; }
    qint32 ConnectionState() const { return FConnectionState; }
    bool IsCipher() const { return FIsCipher; }
    void SetIsCipher(bool on) { FIsCipher = on; }

    void Connect(); // only while disconnected; after a failure Disconnect comes first
    void Disconnect();
    void Process(); // once a frame

    // In place of a socket, a peer in this process: it is handed each frame that leaves, and answers with
    // ReceivingPerform. Connected at once.
    void ConnectLocally(std::function<void(const QByteArray& frame)> peer);
    void ReceivingPerform(const QByteArray& bytes); // what came in, cut anywhere

    qint32 ReceivedPacketCount() const { return qint32(FReceivedPackets.size()); }
    Ref<TPacket> PacketReceive(); // the oldest one; none when there is none
    // Sends at once, and only while connected. The packet's data is then what went out: it can't be sent again.
    void PacketTransmit(TPacket* packet);

    // While it is on, OnSilenceDetected comes each time that the period has passed, whatever was sent and received.
    bool SilenceDetection() const { return FSilenceDetection; }
    void SetSilenceDetection(bool on);
    qint32 SilenceDetectionTicks() const { return FSilenceDetectionTicks; }
    void SetSilenceDetectionTicks(qint32 milliseconds) { FSilenceDetectionTicks = milliseconds; }
    std::function<void(TTransceiver*)> OnSilenceDetected;

private:
    void Begin();
    void SocketOnConnect();
    void SocketOnClose();
    void SocketOnError();
    void SilenceDetectionPerform();
    void Queue(TPacket* packet) { FReceivedPackets.emplace_back(packet); }
    Ref<TPacket> BodyToPacket();

    TPoolPacket& FPoolPacket;
    TcpClient FSocket;
    std::function<void(const QByteArray& frame)> FLocalPeer;
    TPacketFrames FFrames;
    TPacketCipher FPacketCipher;
    QByteArray FReceivedDataBuffer;
    std::deque<Held<TPacket>> FReceivedPackets;

    QString FServerHost;
    qint32 FServerPort = 0;
    qint32 FConnectionState = CONNECTIONSTATE_Disconnected;
    bool FIsCipher = false;
    bool FSilenceDetection = false;
    qint32 FSilenceDetectionTicks = 20000;
    qint32 FSilenceDetectionReferenceTick = 0;
};
