/*
 * Holds the parts of the buffer that change its size or copy whole blocks; growth goes through
 * SetLength, which keeps new bytes at zero.
 */
#include "Platform/ByteBuffer.h"

void ByteBuffer::SetLength(qsizetype length) {
    const qsizetype before = FBytes.size();
    // At least doubling spares many small writes a copy each: a full 100 bytes that need 101
    // reserve 200.
    if (length > FBytes.capacity()) FBytes.reserve(std::max(length, before * 2));
    FBytes.resize(length);
    // QByteArray leaves the bytes that resize adds uninitialised.
    if (length > before) std::memset(FBytes.data() + before, 0, length - before);
}

void ByteBuffer::Clear() {
    FBytes.clear();
    FPosition = 0;
}

void ByteBuffer::WriteBytes(QByteArrayView bytes) {
    if (!bytes.isEmpty()) std::memcpy(Room(bytes.size()), bytes.data(), bytes.size());
}

void ByteBuffer::SetAt(qsizetype index, quint8 value) {
    if (index < 0) return;
    if (index >= FBytes.size()) SetLength(index + 1);
    FBytes[index] = char(value);
}
