#pragma once

#include <QString>

// UTF-8 of each 16-bit unit by itself: the halves of a surrogate pair become three bytes each. Decode undoes Encode for
// any text and reads whatever else it is given without an error.
class TUTF8 {
public:
    TUTF8() = delete;
    static QByteArray Encode(const QString& text);
    static QString Decode(const QByteArray& bytes);
};
