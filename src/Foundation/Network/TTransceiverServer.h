#pragma once

#include "Foundation/Crypto/TPacketCipher.h"
#include "Foundation/Network/TPacketFrames.h"
#include "Platform/ByteBuffer.h"

#include <functional>

// The server's end of one connection, always scrambled, without its socket: for the local server and for tests.
class TTransceiverServer {
public:
    // A client keeps the maps of its last connection until this one has sent something: all that serve one client are
    // given the same scrambler.
    explicit TTransceiverServer(const TPacketCipherServer& cipher) : FPacketCipher(cipher) {
        FPacketCipher.ClearData();
    }

    // What came in, cut anywhere. Throws at anything that no client sends.
    void Receive(const QByteArray& bytes, const std::function<void(quint32 identifier, ByteBuffer& data)>& packet);
    QByteArray Frame(quint32 identifier, const QByteArray& data); // to be written in this order

private:
    TPacketCipherServer FPacketCipher;
    TPacketFrames FFrames;
};
