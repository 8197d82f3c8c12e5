/*
 * Checks the block cipher, the text encryption built on it and the Base64 and UTF-8 helpers, by
 * published values and by going there and back. An encrypted text is Base64 of eight leading bytes
 * and then one byte for each byte of the text. One test builds such a text by hand, which pins
 * down the key and the counter that Decrypt must use.
 */
#include "Foundation/Crypto/TAES.h"

#include "Foundation/Crypto/TBase64.h"
#include "Foundation/Crypto/TUTF8.h"

#include <gtest/gtest.h>

namespace {
// FIPS 197, appendix C.
TEST(TAES, CipherAsPublished) {
    const QByteArray block = QByteArray::fromHex("00112233445566778899aabbccddeeff");
    // These 32 bytes serve all three key sizes: the first 16, the first 24 and the whole.
    const QByteArray key = QByteArray::fromHex("000102030405060708090a0b0c0d0e0f101112131415161718191a1b1c1d1e1f");
    EXPECT_EQ(TAES::Cipher(block, key.left(16)).toHex(), "69c4e0d86a7b0430d8cdb78070b4c55a");
    EXPECT_EQ(TAES::Cipher(block, key.left(24)).toHex(), "dda97ca4864cdfe06eaf70a0ec0d7191");
    EXPECT_EQ(TAES::Cipher(block, key).toHex(), "8ea2b7ca516745bfeafc49904b496089");
}

TEST(TAES, DecryptsWhatItEncrypted) {
    const QString phrase = u"ação de 40 caracteres ou mais, contando."_s;
    for (const qint32 bits : {TAES::BIT_KEY_128, TAES::BIT_KEY_192, TAES::BIT_KEY_256}) {
        for (const qsizetype length : {0, 1, 15, 16, 17, 32, 5000}) {
            const QString text(length, u'x');
            const QString secret = TAES::Encrypt(text, phrase, bits);
            // Eight leading bytes and one for each letter, rounded up to groups of three bytes
            // that become four characters. Length 0 gives 10 / 3 * 4 = 12, and length 17 gives 27
            // / 3 * 4 = 36.
            EXPECT_EQ(secret.size(), (8 + length + 2) / 3 * 4);
            EXPECT_EQ(TAES::Decrypt(secret, phrase, bits), text);
        }
    }
    const QString text = u"Olá, 你好 😀"_s;
    const QString secret = TAES::Encrypt(text, phrase, TAES::BIT_KEY_256);
    // The first 30 characters take 32 bytes, as ç and ã take two each, so what follows them
    // doesn't change the key. Replacing the 30th changes byte 32, and the text is no longer found.
    EXPECT_EQ(TAES::Decrypt(secret, phrase.left(30) + u"?"_s, TAES::BIT_KEY_256), text); // 32 bytes count
    EXPECT_NE(TAES::Decrypt(secret, phrase.left(29) + u"?"_s, TAES::BIT_KEY_256), text);
    EXPECT_THROW(TAES::Encrypt(text, phrase, 64), Failure);
}

// Made once by hand from the published cipher: the key is the phrase's own cipher text, twice.
TEST(TAES, KeyAndCounterAreThoseOfOldExports) {
    QByteArray phrase = "chave";
    // Fills the five letters with zeros up to the 32 bytes of a 256-bit key.
    phrase.append(27, '\0');
    const QByteArray half = TAES::Cipher(phrase.left(16), phrase);
    QByteArray exported = QByteArray::fromHex("0102030405050505");
    const QByteArray text = "0123456789abcdef+";
    for (int i = 0; i < text.size(); ++i) {
        // The counter is the eight leading bytes, seven zeros and the number of the block. The
        // text has 17 bytes so that its last one needs block 1.
        const QByteArray counter = exported.left(8) + QByteArray(7, '\0') + char(i / 16);
        exported += text[i] ^ TAES::Cipher(counter, half + half)[i % 16];
    }
    EXPECT_EQ(TAES::Decrypt(TBase64::Encode(exported), u"chave"_s, TAES::BIT_KEY_256), QString::fromLatin1(text));
}

// RFC 4648, section 10.
TEST(TAES, Base64AsPublished) {
    const std::pair<QByteArray, QString> cases[] = {{"", u""_s},
                                                    {"f", u"Zg=="_s},
                                                    {"fo", u"Zm8="_s},
                                                    {"foo", u"Zm9v"_s},
                                                    {"foob", u"Zm9vYg=="_s},
                                                    {"fooba", u"Zm9vYmE="_s},
                                                    {"foobar", u"Zm9vYmFy"_s}};
    for (const auto& [bytes, base64] : cases) {
        EXPECT_EQ(TBase64::Encode(bytes), base64);
        EXPECT_EQ(TBase64::Decode(base64), bytes);
    }
    // The lone Y carries six bits, 011000, which become the byte 0x60; the characters that are
    // missing from the group count as zeros.
    EXPECT_EQ(TBase64::Decode(u"Zm9vY"_s), QByteArray("foo\x60\0\0", 6));
    EXPECT_EQ(TBase64::Encode(QByteArray::fromHex("fbff")), u"+/8="_s);
    EXPECT_EQ(TBase64::DecodeText(TBase64::Encode(u"ação"_s)), u"ação"_s);
}

TEST(TAES, Utf8TakesEachUnitByItself) {
    EXPECT_EQ(TUTF8::Encode(u"a\u00E7\u4F60"_s).toHex(), "61c3a7e4bda0");
    // The smiley is the two units D83D and DE00, and each becomes three bytes of its own instead
    // of four bytes for both. So even half a pair survives the round trip below.
    EXPECT_EQ(TUTF8::Encode(u"😀"_s).toHex(), "eda0bdedb880");
    QString every(0x10000, u'\0');
    for (int unit = 0; unit < every.size(); ++unit) every[unit] = QChar(unit);
    EXPECT_EQ(TUTF8::Decode(TUTF8::Encode(every)), every);
    // The third byte is missing and counts as zero bits, which makes 4F40 out of 4F60.
    EXPECT_EQ(TUTF8::Decode("a\xE4\xBD"), QString(u"a\u4F40"_s));
}
} // namespace
