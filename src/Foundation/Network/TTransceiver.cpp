/*
 * Carries packets over a socket or to a peer in this process. Process reads what has arrived,
 * FFrames cuts it into bodies, and BodyToPacket deciphers each and queues it for PacketReceive.
 * Changes of the connection go into the same queue, so the reader meets them in order with the
 * data. PacketTransmit goes the other way, at once and without a queue. The connection state
 * decides whether anything is read or sent.
 */
#include "Foundation/Network/TTransceiver.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logging/TLogger.h"

#include <QtEndian>

using namespace CONST_NETWORK;

TTransceiver::TTransceiver(TPoolPacket& pool) : FPoolPacket(pool), FPacketCipher(TPacketCipherKeys::Load()) {
    FPacketCipher.InitRandom();
    FSocket.OnConnect = Bind<&TTransceiver::SocketOnConnect>(this);
    FSocket.OnClose = Bind<&TTransceiver::SocketOnClose>(this);
    FSocket.OnIOError = FSocket.OnSecurityError = Bind<&TTransceiver::SocketOnError>(this);
}

void TTransceiver::Connect() {
    if (FConnectionState != CONNECTIONSTATE_Disconnected) return;
    FSocket.Connect(FServerHost, FServerPort);
    Begin();
    FConnectionState = CONNECTIONSTATE_Connecting;
}

void TTransceiver::ConnectLocally(std::function<void(const QByteArray& frame)> peer) {
    Disconnect();
    Begin();
    // Stored after Disconnect, which clears the peer.
    FLocalPeer = std::move(peer);
    SocketOnConnect();
}

// Half a frame left from the last connection would be taken for the beginning of the new one's
// first.
void TTransceiver::Begin() {
    FPacketCipher.ClearData();
    FFrames.Clear();
}

// Queues no packet of its own, and what was received before stays in the queue.
void TTransceiver::Disconnect() {
    FSocket.Close();
    FLocalPeer = nullptr;
    FConnectionState = CONNECTIONSTATE_Disconnected;
}

void TTransceiver::SocketOnConnect() {
    FConnectionState = CONNECTIONSTATE_Connected;
    // The silence period counts from here, not from the time before the connection.
    FSilenceDetectionReferenceTick = STimingCore->TickCount();
    Queue(FPoolPacket.Acquire(PACKETID_SocketConnect));
}

void TTransceiver::SocketOnClose() {
    FConnectionState = CONNECTIONSTATE_Disconnected;
    Queue(FPoolPacket.Acquire(PACKETID_SocketDisconnect));
}

void TTransceiver::SocketOnError() {
    FSocket.Close();
    FConnectionState = CONNECTIONSTATE_Failed;
    Queue(FPoolPacket.Acquire(PACKETID_SocketError));
}

void TTransceiver::Process() {
    if (FConnectionState != CONNECTIONSTATE_Connected) return;
    if (const qint64 arrived = FSocket.BytesAvailable()) ReceivingPerform(FSocket.ReadBytes(arrived));
    SilenceDetectionPerform();
}

void TTransceiver::ReceivingPerform(const QByteArray& bytes) {
    // An impossible length or a body too short for its number ends the loop; the packets queued
    // before it stay.
    const bool sound = Guarded("Connection", [&] {
        FFrames.Append(bytes);
        while (FFrames.Next(FReceivedDataBuffer)) Queue(BodyToPacket());
    });
    // Where the next frame begins is lost.
    if (!sound) SocketOnError();
}

Ref<TPacket> TTransceiver::BodyToPacket() {
    ++SLogger->State().Received;
    const quint32 plain = FIsCipher ? FPacketCipher.CrevasseNetBuffer(FReceivedDataBuffer) : 0;
    if (plain > 0) FReceivedDataBuffer.truncate(plain); // what follows it is the scrambler's
    if (FReceivedDataBuffer.size() < SIZE_PacketID) throw EndOfData();
    const Ref<TPacket> packet = FPoolPacket.Acquire(qFromBigEndian<quint32>(FReceivedDataBuffer.constData()));
    packet->Data().WriteBytes(QByteArrayView(FReceivedDataBuffer).sliced(SIZE_PacketID));
    // Writing has moved the position to the end, and the handler reads from the start.
    packet->Data().SetPosition(0);
    SLogger->TraceTransceiver(TLogger::LEVEL_PacketReceive, *packet);
    return packet;
}

Ref<TPacket> TTransceiver::PacketReceive() {
    if (FReceivedPackets.empty()) return nullptr;
    // Taken before the pop, which lets go of the queue's own hold.
    const Ref<TPacket> packet = FReceivedPackets.front().Get();
    FReceivedPackets.pop_front();
    return packet;
}

void TTransceiver::PacketTransmit(TPacket* packet) {
    if (FConnectionState != CONNECTIONSTATE_Connected) return;
    ByteBuffer& data = packet->Data();
    if (data.Length() + SIZE_PacketID > PACKET_MAX_LEN) {
        Report(u"Packet 0x%1 is too long to be sent: %2 bytes"_s.arg(packet->Identifier(), 8, 16, QChar(u'0'))
                   .arg(data.Length()));
        return;
    }
    QByteArray body(SIZE_PacketID, '\0');
    qToBigEndian(packet->Identifier(), body.data());
    body.append(data.Bytes());
    if (FIsCipher) {
        FPacketCipher.EncryptNetBuffer(body);
        // From here on the data is the enciphered body with the number in front, and the trace
        // below gets it so.
        data = ByteBuffer(body);
    }
    char length[SIZE_PacketLength];
    // The length counts itself: without the cipher, 10 bytes of data make a body of 14 and a
    // length of 18.
    qToBigEndian(quint32(SIZE_PacketLength + body.size()), length);
    const QByteArray frame = body.prepend(length, SIZE_PacketLength);
    // A copy, since the peer may call Disconnect, which clears FLocalPeer while it still runs.
    if (const auto peer = FLocalPeer) {
        peer(frame);
    } else {
        FSocket.WriteBytes(frame);
        FSocket.Flush();
    }
    ++SLogger->State().Transmit;
    SLogger->TraceTransceiver(TLogger::LEVEL_PacketTransmit, *packet);
}

void TTransceiver::SetSilenceDetection(bool on) {
    // Turning it on again while it is on doesn't put off the next call.
    if (on && !FSilenceDetection) FSilenceDetectionReferenceTick = STimingCore->TickCount();
    FSilenceDetection = on;
}

void TTransceiver::SilenceDetectionPerform() {
    // The state is asked once more, since ReceivingPerform may just have failed the connection.
    if (FConnectionState != CONNECTIONSTATE_Connected || !FSilenceDetection) return;
    const qint32 now = STimingCore->TickCount();
    if (now - FSilenceDetectionReferenceTick < FSilenceDetectionTicks) return;
    // Counts from now, not from when it was due: noticed at 20015 with a period of 20000, the next
    // is due at 40015.
    FSilenceDetectionReferenceTick = now;
    if (OnSilenceDetected) OnSilenceDetected(this);
}
