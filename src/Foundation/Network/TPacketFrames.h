#pragma once

#include <QByteArray>

// Cuts what a connection brings into frames: a length that counts itself, big-endian in 4 bytes, then the body.
class TPacketFrames {
public:
    static constexpr qint64 SIZE_MaxFrame = 16 << 20; // 16 times what is ever sent

    void Clear() { FBytes.clear(), FStart = 0; }
    void Append(const QByteArray& bytes);
    // Writes the next body over `body`. False while it has not arrived whole; throws at an impossible length.
    bool Next(QByteArray& body);

private:
    QByteArray FBytes;
    qsizetype FStart = 0; // of what is left
};
