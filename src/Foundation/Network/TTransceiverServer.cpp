/*
 * The server's side of the same framing. Receive cuts bytes into frames, deciphers them and hands
 * number and data to the callback; an impossible length throws through to the caller. Frame builds
 * one the other way round.
 */
#include "Foundation/Network/TTransceiverServer.h"

#include "Resources/Constants/CONST_NETWORK.h"

using namespace CONST_NETWORK;

void TTransceiverServer::Receive(const QByteArray& bytes,
                                 const std::function<void(quint32 identifier, ByteBuffer& data)>& packet) {
    FFrames.Append(bytes);
    for (QByteArray body; FFrames.Next(body);) {
        FPacketCipher.CrevasseNetBuffer(body);
        ByteBuffer data(body);
        const quint32 identifier = data.Read<quint32>();
        packet(identifier, data);
    }
}

QByteArray TTransceiverServer::Frame(quint32 identifier, const QByteArray& data) {
    ByteBuffer plain;
    plain.Write<quint32>(identifier);
    plain.WriteBytes(data);
    QByteArray body = plain.Bytes();
    // Enciphered before the length is added, since the reader needs that plain, and it counts the
    // body as it is sent.
    FPacketCipher.EncryptNetBuffer(body);
    ByteBuffer frame;
    frame.Write<quint32>(quint32(SIZE_PacketLength + body.size()));
    frame.WriteBytes(body);
    return frame.Bytes();
}
