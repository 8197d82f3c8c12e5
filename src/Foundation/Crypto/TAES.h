#pragma once

#include <QString>

// A text under a pass phrase as one line of Base64: AES in counter mode, with a nonce from the clock in its first eight
// bytes.
class TAES {
public:
    static constexpr qint32 BIT_KEY_128 = 128;
    static constexpr qint32 BIT_KEY_192 = 192;
    static constexpr qint32 BIT_KEY_256 = 256;

    TAES() = delete;
    static QString Encrypt(const QString& text, const QString& passPhrase, qint32 bits);
    static QString Decrypt(const QString& cipherText, const QString& passPhrase,
                           qint32 bits); // nonsense for a wrong one

    // The bare cipher: a block of 16 bytes under a key of 16, 24 or 32.
    static QByteArray Cipher(const QByteArray& block, const QByteArray& key);
};
