#pragma once

#include "Platform/ByteBuffer.h"

// Base64 on one line. A text is taken in this system's UTF-8.
class TBase64 {
public:
    TBase64() = delete;
    static QString Encode(const QByteArray& bytes);
    static QString Encode(const QString& text);
    static QString encodeByteArray(ByteBuffer& bytes); // all of it; the cursor ends at the end

    // Takes missing characters at the end, and foreign ones, as zero bits.
    static QByteArray Decode(const QString& base64);
    static QString DecodeText(const QString& base64);
};
