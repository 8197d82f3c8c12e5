#include "Foundation/Crypto/TAES.h"

#include "Foundation/Crypto/TBase64.h"
#include "Foundation/Crypto/TUTF8.h"

#include <QDateTime>
#include <QtEndian>

#include <array>
#include <bit>

namespace {
constexpr int BlockSize = 16;
constexpr int NonceSize = 8;
using TBlock = std::array<quint8, BlockSize>; // column by column

constexpr quint8 Doubled(quint8 value) { return quint8(value << 1 ^ (value & 0x80 ? 0x1B : 0)); }

// Walks over the field by its generator 3, with the inverse beside it.
constexpr std::array<quint8, 256> SBox = [] {
    std::array<quint8, 256> box{};
    box[0] = 0x63;
    quint8 value = 1, inverse = 1;
    do {
        value ^= Doubled(value);
        for (const int shift : {1, 2, 4}) inverse ^= quint8(inverse << shift);
        if (inverse & 0x80) inverse ^= 0x09;
        quint8 mixed = inverse ^ 0x63;
        for (const int turn : {1, 2, 3, 4}) mixed ^= std::rotl(inverse, turn);
        box[value] = mixed;
    } while (value != 1);
    return box;
}();

class AesKey {
public:
    explicit AesKey(const QByteArray& key) { KeyExpansion(key); }

    TBlock Cipher(TBlock state) const {
        AddRoundKey(state, 0);
        for (size_t round = 1; round < FRounds.size(); ++round) {
            for (quint8& byte : state) byte = SBox[byte];
            ShiftRows(state);
            if (round + 1 < FRounds.size()) MixColumns(state);
            AddRoundKey(state, round);
        }
        return state;
    }

private:
    using TWord = std::array<quint8, 4>;

    void KeyExpansion(const QByteArray& key) {
        const size_t length = key.size() / 4;
        std::vector<TWord> words((length + 7) * 4);
        quint8 constant = 1;
        for (size_t i = 0; i < words.size(); ++i) {
            if (i < length) {
                std::copy_n(key.begin() + i * 4, 4, words[i].begin());
                continue;
            }
            TWord word = words[i - 1];
            if (i % length == 0) std::rotate(word.begin(), word.begin() + 1, word.end());
            if (i % length == 0 || (length > 6 && i % length == 4))
                for (quint8& byte : word) byte = SBox[byte];
            if (i % length == 0) word[0] ^= std::exchange(constant, Doubled(constant));
            for (int k = 0; k < 4; ++k) words[i][k] = words[i - length][k] ^ word[k];
        }
        FRounds.resize(words.size() / 4);
        for (size_t i = 0; i < words.size(); ++i) std::copy_n(words[i].begin(), 4, FRounds[i / 4].begin() + i % 4 * 4);
    }

    void AddRoundKey(TBlock& state, size_t round) const {
        for (int i = 0; i < BlockSize; ++i) state[i] ^= FRounds[round][i];
    }

    static void ShiftRows(TBlock& state) {
        const TBlock before = state;
        for (int i = 0; i < BlockSize; ++i) state[i] = before[(i + i % 4 * 4) % BlockSize];
    }

    static void MixColumns(TBlock& state) {
        for (int column = 0; column < BlockSize; column += 4) {
            quint8* const s = &state[column];
            const quint8 all = s[0] ^ s[1] ^ s[2] ^ s[3], first = s[0];
            for (int k = 0; k < 4; ++k) s[k] ^= all ^ Doubled(s[k] ^ (k < 3 ? s[k + 1] : first));
        }
    }

    std::vector<TBlock> FRounds;
};

TBlock ToBlock(const QByteArray& bytes) {
    TBlock block{};
    std::copy_n(bytes.begin(), std::min<qsizetype>(bytes.size(), BlockSize), block.begin());
    return block;
}

QByteArray ToBytes(const TBlock& block) { return {reinterpret_cast<const char*>(block.data()), BlockSize}; }

AesKey KeyFromPassPhrase(const QString& passPhrase, qint32 bits) {
    if (bits != TAES::BIT_KEY_128 && bits != TAES::BIT_KEY_192 && bits != TAES::BIT_KEY_256)
        throw Failure(u"Must be a key mode of either 128, 192, 256 bits"_s);
    QByteArray phrase = TUTF8::Encode(passPhrase).left(bits / 8);
    phrase.append(bits / 8 - phrase.size(), '\0');
    const QByteArray key = TAES::Cipher(phrase.left(BlockSize), phrase);
    return AesKey((key + key).left(bits / 8));
}

// Encrypts and decrypts.
QByteArray InCounterMode(const AesKey& key, const QByteArray& nonce, QByteArray bytes) {
    TBlock counter = ToBlock(nonce);
    for (qsizetype start = 0; start < bytes.size(); start += BlockSize) {
        qToBigEndian(quint32(start / BlockSize), &counter[12]);
        const TBlock stream = key.Cipher(counter);
        for (qsizetype i = start; i < std::min(start + BlockSize, bytes.size()); ++i)
            bytes[i] = bytes[i] ^ stream[i - start];
    }
    return bytes;
}

QByteArray NonceFromClock() {
    const qint32 now = qint32(QDateTime::currentMSecsSinceEpoch());
    const qint32 milliseconds = now % 1000;
    QByteArray nonce(NonceSize, char(milliseconds));
    qToLittleEndian((now - milliseconds) / 1000 - (milliseconds < 0), nonce.data());
    return nonce;
}
} // namespace

QString TAES::Encrypt(const QString& text, const QString& passPhrase, qint32 bits) {
    const AesKey key = KeyFromPassPhrase(passPhrase, bits);
    const QByteArray nonce = NonceFromClock();
    return TBase64::Encode(nonce + InCounterMode(key, nonce, TUTF8::Encode(text)));
}

QString TAES::Decrypt(const QString& cipherText, const QString& passPhrase, qint32 bits) {
    const AesKey key = KeyFromPassPhrase(passPhrase, bits);
    const QByteArray bytes = TBase64::Decode(cipherText);
    return TUTF8::Decode(InCounterMode(key, bytes.left(NonceSize), bytes.mid(NonceSize)));
}

QByteArray TAES::Cipher(const QByteArray& block, const QByteArray& key) {
    return ToBytes(AesKey(key).Cipher(ToBlock(block)));
}
