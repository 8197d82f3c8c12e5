/*
 * Encrypts and decrypts text under a pass phrase with AES in counter mode. Encrypt puts the 8-byte
 * nonce before the encrypted bytes and encodes both as Base64; Decrypt splits them again at the
 * same place. Both derive the key alike, so phrase and key size must match.
 */
#include "Foundation/Crypto/TAES.h"

#include "Foundation/Crypto/TBase64.h"
#include "Foundation/Crypto/TUTF8.h"

#include <openssl/evp.h>

#include <QDateTime>
#include <QtEndian>

namespace {
constexpr int BlockSize = 16;
constexpr int NonceSize = 8;

// The one way through the cipher; in counter mode it encrypts and decrypts.
QByteArray Through(const char* mode, const QByteArray& key, const QByteArray& start, const QByteArray& bytes) {
    const std::unique_ptr<EVP_CIPHER_CTX, void (*)(EVP_CIPHER_CTX*)> context(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
    // The key's length picks the cipher: 32 bytes in counter mode give "AES-256-CTR".
    const EVP_CIPHER* cipher = EVP_get_cipherbyname(qPrintable(u"AES-%1-%2"_s.arg(key.size() * 8).arg(mode)));
    const auto data = [](const QByteArray& from) { return reinterpret_cast<const quint8*>(from.data()); };
    QByteArray result(bytes.size(), '\0');
    int length = 0;
    if (!EVP_EncryptInit_ex(context.get(), cipher, nullptr, data(key), data(start)) ||
        !EVP_CIPHER_CTX_set_padding(context.get(), 0) ||
        !EVP_EncryptUpdate(context.get(), reinterpret_cast<quint8*>(result.data()), &length, data(bytes),
                           int(bytes.size())))
        throw Failure(u"The text can't be encrypted"_s);
    return result;
}

QByteArray KeyFromPassPhrase(const QString& passPhrase, qint32 bits) {
    if (bits != TAES::BIT_KEY_128 && bits != TAES::BIT_KEY_192 && bits != TAES::BIT_KEY_256)
        throw Failure(u"Must be a key mode of either 128, 192, 256 bits"_s);
    // Cut or filled with zeros to the key size: for 128 bits, "abc" becomes 3 bytes and 13 zeros.
    QByteArray phrase = TUTF8::Encode(passPhrase).left(bits / 8);
    phrase.append(bits / 8 - phrase.size(), '\0');
    const QByteArray key = TAES::Cipher(phrase.left(BlockSize), phrase);
    // The cipher gives 16 bytes; doubled to 32, they can be cut to 16, 24 or 32.
    return (key + key).left(bits / 8);
}

QByteArray InCounterMode(const QByteArray& key, const QByteArray& nonce, const QByteArray& bytes) {
    // The nonce fills the first half of the block, and the zeros after it are where the counter
    // starts.
    return Through("CTR", key, nonce.leftJustified(BlockSize, '\0'), bytes);
}

QByteArray NonceFromClock() {
    const qint32 now = qint32(QDateTime::currentMSecsSinceEpoch());
    const qint32 milliseconds = now % 1000;
    QByteArray nonce(NonceSize, char(milliseconds));
    // Rounds the seconds down for negative values too: -1500 leaves -500 milliseconds, and -1 - 1
    // gives -2. The four bytes written here replace the first half of the nonce.
    qToLittleEndian((now - milliseconds) / 1000 - (milliseconds < 0), nonce.data());
    return nonce;
}
} // namespace

QString TAES::Encrypt(const QString& text, const QString& passPhrase, qint32 bits) {
    const QByteArray key = KeyFromPassPhrase(passPhrase, bits);
    const QByteArray nonce = NonceFromClock();
    return TBase64::Encode(nonce + InCounterMode(key, nonce, TUTF8::Encode(text)));
}

QString TAES::Decrypt(const QString& cipherText, const QString& passPhrase, qint32 bits) {
    const QByteArray key = KeyFromPassPhrase(passPhrase, bits);
    const QByteArray bytes = TBase64::Decode(cipherText);
    return TUTF8::Decode(InCounterMode(key, bytes.left(NonceSize), bytes.mid(NonceSize)));
}

QByteArray TAES::Cipher(const QByteArray& block, const QByteArray& key) { return Through("ECB", key, {}, block); }
