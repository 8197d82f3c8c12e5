/*
 * Scrambles and restores packet bodies for both ends of a connection. Sending substitutes bytes,
 * appends the check byte and then XORs; receiving undoes this in reverse. The map offset and the
 * XOR key run on from packet to packet, so each end must handle packets in the order in which they
 * were sent. The first packet in either direction carries its starting XOR key in front,
 * unscrambled, and ClearData makes the next packet a first one again.
 */
#include "Foundation/Crypto/TPacketCipher.h"

#include "Platform/Errors.h"
#include "Platform/Random.h"
#include "Resources/Constants/CONST_NETWORK.h"

#include <QDateTime>
#include <QtEndian>

#include <numeric>

using namespace CONST_NETWORK;

namespace {
constexpr quint8 FSteps[] = {2,  3,  5,  7,  11, 13, 17, 19, 23, 29, 31, 37, 41,
                             43, 47, 53, 59, 61, 67, 71, 73, 79, 83, 89, 97};

// The bytes that fill a length up to a multiple of four: 5 gives 3, 8 gives 0.
qsizetype MissingToWords(qsizetype length) { return -length & 3; }

void Prepend(QByteArray& body, quint32 key) {
    char bytes[4];
    qToLittleEndian(key, bytes);
    body.prepend(bytes, 4);
}
} // namespace

// The maps start as the identity, which is its own inverse, so the two may be equal.
TPacketCipher::TPacketCipher(const TPacketCipherKeys& keys) : FKeys(keys) {
    std::iota(FEncryptMaps.begin(), FEncryptMaps.end(), 0);
    FCrevasseMaps = FEncryptMaps;
}

void TPacketCipher::InitRandom() {
    FRoundStep = FSteps[Random::Below(std::size(FSteps))];
    // Swaps keep the map a permutation, which Inverse relies on.
    for (int i = 255; i > 0; --i) std::swap(FEncryptMaps[i], FEncryptMaps[Random::Below(i + 1)]);
    FCrevasseMaps = Inverse(FEncryptMaps);
}

// Maps, step and XOR keys stay. The keys are replaced by the first packet in each direction.
void TPacketCipher::ClearData() {
    FSendRoundEx = FRecvRoundEx = 0;
    FSendPacketCount = FRecvPacketCount = 0;
}

quint32 TPacketCipher::EncryptNetBuffer(QByteArray& body) {
    // Refused before it is counted, so a refused body doesn't use up the place of the first
    // packet.
    if (body.size() < SIZE_PacketID || body.size() > PACKET_MAX_LEN) return 0;
    if (FSendPacketCount++ > 0) {
        Substitute(body, FEncryptMaps, FSendRoundEx, FRoundStep);
        XorToSend(body);
    } else {
        // A round of its own: FSendRoundEx stays 0 for the second packet, as FRecvRoundEx does at
        // the server.
        quint8 round = 0;
        Substitute(body, FKeys.EncryptMap, round, STEP_BuiltIn);
        FreshSendKey();
        // Copied beforehand, because XorToSend moves FSendXorKey on with each word, and the
        // receiver needs the starting value.
        const quint32 key = FSendXorKey;
        XorToSend(body);
        Prepend(body, key);
    }
    return quint32(body.size());
}

quint32 TPacketCipher::CrevasseNetBuffer(QByteArray& body) {
    qsizetype length = body.size();
    if (length < SIZE_PacketID) return 0;
    if (FRecvPacketCount > 0) {
        XorReceived(body, 0);
    } else if (length < SIZE_UINT + SIZE_Header) {
        // Shorter than 4 + 513 bytes, it can't hold key and maps. It is not counted, so the next
        // packet is still taken as the first.
        body.append(MissingToWords(length), '\0');
        return 0;
    } else {
        TakeReceivedKey(body);
        XorReceived(body, SIZE_UINT);
        char* data = body.data();
        const char* maps = data + SIZE_UINT + ENCRYPT_STEP_LEN;
        FRoundStep = quint8(data[SIZE_UINT]);
        std::copy_n(maps, SIZE_MAPPINGS, FEncryptMaps.begin());
        std::copy_n(maps + SIZE_MAPPINGS, SIZE_MAPPINGS, FCrevasseMaps.begin());
        length -= SIZE_UINT + SIZE_Header;
        // Moves the scrambled body down over key, step and maps. The ranges may overlap, hence
        // memmove. The length excludes the filling that XorReceived added.
        std::memmove(data, data + SIZE_UINT + SIZE_Header, length);
    }
    const quint32 restored = Restore(body.data(), length, FCrevasseMaps, FRecvRoundEx, FRoundStep);
    ++FRecvPacketCount;
    return restored;
}

// SeedRandMap gives at most 16 bits, so the two halves don't overlap when they are joined.
quint32 TPacketCipher::RollKey(quint32 word) const {
    return (SeedRandMap(word & 0xFFFF) | SeedRandMap(word >> 16) << 16) ^ FKeys.PacketKey;
}

void TPacketCipher::FreshSendKey() { FSendXorKey = RollKey(quint32(QDateTime::currentMSecsSinceEpoch())); }

void TPacketCipher::TakeReceivedKey(const QByteArray& body) {
    FRecvXorKey = qFromLittleEndian<quint32>(body.constData());
}

// The check byte brings the sum of the plain bytes to 0 modulo 256: 1 and 2 give 253. It is not
// mapped itself and doesn't move the round.
void TPacketCipher::Substitute(QByteArray& body, const TMap& map, quint8& round, quint8 step) {
    quint8 sum = 0;
    for (char& byte : body) {
        sum += quint8(byte);
        byte = char(map[quint8(byte + round)]);
        round += step;
    }
    body.append(char(-sum));
}

quint32 TPacketCipher::Restore(char* body, qsizetype length, const TMap& map, quint8& round, quint8 step) {
    const qsizetype plain = length - qsizetype(SIZE_CheckCodeLength);
    // Tested before body[plain] is read, as plain may be negative.
    if (plain < qsizetype(SIZE_PacketID)) throw EndOfData();
    quint8 sum = quint8(body[plain]);
    for (qsizetype i = 0; i < plain; ++i) {
        // The reverse order of Substitute: first the map, then the offset off again, modulo 256.
        const quint8 restored = map[quint8(body[i])] - round;
        body[i] = char(restored);
        sum += restored;
        round += step;
    }
    if (sum != 0) throw Failure(u"Network data error,some data changed!"_s);
    return quint32(plain);
}

// Filled with zeros so that the last word can be read whole, then cut: 5 bytes are handled as 8
// and sent as 5. The next key comes from the scrambled word, which the receiver has too.
void TPacketCipher::XorToSend(QByteArray& body) {
    const qsizetype length = body.size();
    body.append(MissingToWords(length), '\0');
    char* data = body.data();
    for (qsizetype at = 0; at < length; at += SIZE_UINT) {
        const quint32 word = qFromLittleEndian<quint32>(data + at) ^ FSendXorKey;
        qToLittleEndian(word, data + at);
        FSendXorKey = RollKey(word);
    }
    body.truncate(length);
}

void TPacketCipher::XorReceived(QByteArray& body, qsizetype start) {
    const qsizetype length = body.size(), missing = MissingToWords(length);
    body.append(missing, '\0');
    char* data = body.data();
    for (qsizetype at = start; at < length; at += SIZE_UINT) {
        // With 5 bytes, the last word lacks its upper three. They are taken from the key, so that
        // RollKey gets the same word as at the sender. With whole words this case doesn't arise,
        // so there is no shift by 32.
        quint32 word = qFromLittleEndian<quint32>(data + at);
        // The sender's last word held more than was sent: zeros, XORed with the key.
        if (at + SIZE_UINT > length) word |= FRecvXorKey & (~0u << 8 * (SIZE_UINT - missing));
        qToLittleEndian(word ^ FRecvXorKey, data + at);
        FRecvXorKey = RollKey(word);
    }
}

void TPacketCipherServer::EncryptNetBuffer(QByteArray& body) {
    Substitute(body, FEncryptMaps, FSendRoundEx, FRoundStep);
    if (FSendPacketCount++ > 0) return XorToSend(body);
    QByteArray header(1, char(FRoundStep));
    for (const TMap& map : {FEncryptMaps, FCrevasseMaps})
        header.append(reinterpret_cast<const char*>(map.data()), SIZE_MAPPINGS);
    // Put in front after Substitute, so the header is only XORed: the client needs these maps
    // before it can undo a substitution.
    body.prepend(header);
    FreshSendKey();
    const quint32 key = FSendXorKey;
    XorToSend(body);
    Prepend(body, key);
}

void TPacketCipherServer::CrevasseNetBuffer(QByteArray& body) {
    qsizetype length = body.size();
    if (FRecvPacketCount++ > 0) {
        XorReceived(body, 0);
        // Cuts off the check byte and the filling. The length was taken before XorReceived made
        // the body longer.
        body.truncate(Restore(body.data(), length, FCrevasseMaps, FRecvRoundEx, FRoundStep));
        return;
    }
    if (length < SIZE_UINT) throw EndOfData();
    TakeReceivedKey(body);
    XorReceived(body, SIZE_UINT);
    body.remove(0, SIZE_UINT);
    quint8 round = 0;
    body.truncate(Restore(body.data(), length - SIZE_UINT, FKeys.CrevasseMap, round, STEP_BuiltIn));
}
