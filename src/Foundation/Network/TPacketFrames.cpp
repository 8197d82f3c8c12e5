/*
 * Gathers bytes in one buffer and reads frames from a moving start; what has been read is cut off
 * at the next Append, not after each frame.
 */
#include "Foundation/Network/TPacketFrames.h"

#include "Platform/Errors.h"
#include "Resources/Constants/CONST_NETWORK.h"

#include <QtEndian>

using namespace CONST_NETWORK;

void TPacketFrames::Append(const QByteArray& bytes) {
    FBytes.remove(0, std::exchange(FStart, 0));
    FBytes.append(bytes);
}

bool TPacketFrames::Next(QByteArray& body) {
    const QByteArrayView left = QByteArrayView(FBytes).sliced(FStart);
    if (left.size() < SIZE_PacketLength) return false;
    const quint32 length = qFromBigEndian<quint32>(left.data());
    if (length < SIZE_PacketLength || length > SIZE_MaxFrame) throw Failure(u"Invalid Packet Length."_s);
    // Nothing is used up yet: a length of 14 with 13 bytes here is read again after the next
    // Append.
    if (left.size() < length) return false;
    const QByteArrayView found = left.first(length).sliced(SIZE_PacketLength);
    body.resize(found.size());
    std::copy(found.begin(), found.end(), body.begin());
    FStart += length;
    return true;
}
