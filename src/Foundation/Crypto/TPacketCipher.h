#pragma once

#include "Foundation/Crypto/TPacketCipherKeys.h"

// The client's scrambler. A body is a packet's identifier and data; the length in front of it is not part of it. Three
// layers: every byte goes through a map at an offset that moves on, a check byte follows, and the whole is XORed by
// words with a key that is made anew from each word.
//
// The first packet that the client sends on a connection goes through the built-in map; the server's first one brings
// the maps for all that follow, in both directions. Until then they are those of the connection before.
class TPacketCipher {
public:
    explicit TPacketCipher(const TPacketCipherKeys& keys);

    void InitRandom(); // maps for the time before any server has sent its own
    void ClearData();  // at every connection attempt

    // Scrambles in place and gives the new length, or 0 and leaves a body that is too short or too long as it is.
    quint32 EncryptNetBuffer(QByteArray& body);

    // Restores in place and gives the length of identifier and data, behind which there are bytes without meaning.
    // 0: the body was not scrambled. Throws when it has been damaged.
    quint32 CrevasseNetBuffer(QByteArray& body);

protected:
    using TMap = TPacketCipherKeys::TMap;
    enum : qint32 {
        SIZE_UINT = 4,
        ENCRYPT_STEP_LEN = 1,
        SIZE_MAPPINGS = 256,
        SIZE_Header = ENCRYPT_STEP_LEN + 2 * SIZE_MAPPINGS, // what the server's first packet brings
        STEP_BuiltIn = 3,
    };

    quint32 SeedRandMap(quint32 value) const { return (value * FKeys.Multiplier + FKeys.Addend) >> 16; }
    quint32 RollKey(quint32 word) const;
    void FreshSendKey();

    // The three layers.
    static void Substitute(QByteArray& body, const TMap& map, quint8& round, quint8 step); // appends the check byte
    static quint32 Restore(char* body, qsizetype length, const TMap& map, quint8& round, quint8 step);
    void XorToSend(QByteArray& body);
    void XorReceived(QByteArray& body, qsizetype start); // leaves it filled up to whole words
    void TakeReceivedKey(const QByteArray& body);

    TPacketCipherKeys FKeys;
    TMap FEncryptMaps, FCrevasseMaps;
    quint8 FRoundStep = 0, FSendRoundEx = 0, FRecvRoundEx = 0;
    quint32 FSendPacketCount = 0, FRecvPacketCount = 0;
    quint32 FSendXorKey = 0, FRecvXorKey = 0;
};

// The server's end. Its connections with one client share the maps: start each from a copy of the one before.
class TPacketCipherServer : private TPacketCipher {
public:
    using TPacketCipher::ClearData;
    using TPacketCipher::InitRandom;
    using TPacketCipher::TPacketCipher;

    void EncryptNetBuffer(QByteArray& body);
    void CrevasseNetBuffer(QByteArray& body); // throws at anything that no client sends
};
