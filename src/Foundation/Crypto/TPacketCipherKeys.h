#pragma once

#include <QByteArray>

#include <array>

// The numbers that client and server must have in common. They lie in settings/scrambler.json, so that a client can be
// matched to another server.
struct TPacketCipherKeys {
    using TMap = std::array<quint8, 256>;

    static TPacketCipherKeys Load();
    static TPacketCipherKeys FromJson(const QByteArray& json);

    TMap EncryptMap{}, CrevasseMap{}; // a permutation, and its inverse
    quint32 PacketKey = 0, Multiplier = 0, Addend = 0;
};

TPacketCipherKeys::TMap Inverse(const TPacketCipherKeys::TMap& map);
