/*
 * Lets a client cipher and a server cipher with equal keys work on each other's packets, and
 * checks lengths, the maps the server sends, and refusals. Both ends carry state from packet to
 * packet, so ToServer() and ToClient() encrypt at one end and decrypt at the other straight away.
 * The server's first packet on a connection brings two maps of 256 bytes, which the client uses
 * from then on.
 */
#include "Foundation/Crypto/TPacketCipher.h"

#include "Platform/Errors.h"
#include "Platform/Random.h"
#include "Resources/Constants/CONST_NETWORK.h"

#include <gmock/gmock.h>

namespace {
TPacketCipherKeys TestKeys() {
    TPacketCipherKeys keys;
    // Since 7 is odd, i * 7 + 3 modulo 256 hits every byte value once (0 gives 3, 36 gives 255, 37
    // gives 6). Inverse() needs that, because a repeated value would leave another without a way
    // back.
    for (int i = 0; i < 256; ++i) keys.EncryptMap[i] = quint8(i * 7 + 3);
    keys.CrevasseMap = Inverse(keys.EncryptMap);
    keys.PacketKey = 0x9D2C5680;
    keys.Multiplier = 1664525;
    keys.Addend = 1013904223;
    return keys;
}

QByteArray Hex(const char* text) { return QByteArray::fromHex(text); }

struct TPacketCipherTest : testing::Test {
    TPacketCipherTest() {
        // The fixed seed gives InitRandom() the same maps on every run, so a failure can be
        // repeated.
        Random::Seed(1);
        Client.InitRandom();
        Server.InitRandom();
    }
    // Both ends have to start over together, as a new connection at one end alone would leave them
    // out of step.
    void Connect() {
        Client.ClearData();
        Server.ClearData();
    }
    // What the other end makes of a packet.
    QByteArray ToServer(QByteArray body) {
        EXPECT_GT(Client.EncryptNetBuffer(body), 0);
        Server.CrevasseNetBuffer(body);
        return body;
    }
    QByteArray ToClient(QByteArray body) {
        Server.EncryptNetBuffer(body);
        // Decrypting at the client returns the length of the plain text and leaves the cutting to
        // the caller. At the server the body itself ends up as the plain text.
        return body.left(Client.CrevasseNetBuffer(body));
    }
    TPacketCipher Client{TestKeys()};
    TPacketCipherServer Server{TestKeys()};
};

TEST_F(TPacketCipherTest, BytesOnTheWireStayAsTheyAre) {
    TPacketCipherServer server(TestKeys()); // its maps change nothing yet
    // The first packet of a connection is 5 bytes longer than its plain body (14 for 9), the later
    // ones 1 byte (6 for 5, 5 for 4). One server takes all three, so they have to stay in this
    // order.
    for (const auto& [sent, plain] : {std::pair{"443322114eac0f53132d5b6d7589", Hex("01810000") + "hello"},
                                      {"26081d529c58", Hex("01810001") + "x"},
                                      {"7d50fecdc6", Hex("00000001")}}) {
        QByteArray body = Hex(sent);
        server.CrevasseNetBuffer(body);
        EXPECT_EQ(body, plain);
    }
}

TEST_F(TPacketCipherTest, BothWaysOverTwoConnections) {
    const auto exchange = [&](int length) {
        // The filling is the length itself as a byte, so neighbouring packets differ in content as
        // well as in size.
        const QByteArray body = Hex("01810000") + QByteArray(length, char(length));
        EXPECT_EQ(ToServer(body), body);
        EXPECT_EQ(ToClient(body), body);
    };
    for (int length = 0; length < 9; ++length) exchange(length);
    exchange(1000);

    // Between its first packet and the server's, the client goes on with the maps of the connection before.
    Connect();
    for (int i = 0; i < 3; ++i) EXPECT_EQ(ToServer("early"), "early");
    for (int length = 0; length < 9; ++length) exchange(length);
}

TEST_F(TPacketCipherTest, TheServersFirstPacketBringsTheMaps) {
    TPacketCipherKeys plain = TestKeys();
    plain.PacketKey = plain.Multiplier = plain.Addend = 0; // every key but the first of a chain is 0
    TPacketCipherServer server(plain);
    TPacketCipher client(plain);
    server.InitRandom();

    QByteArray first = "data";
    server.EncryptNetBuffer(first);
    ASSERT_EQ(first.size(), 4 + 1 + 256 + 256 + 4 + 1);
    // Two stretches of 256 bytes start at 5 and 261, and the 5 bytes left of the 522 are the 4 of
    // "data" and one more. Each checked entry has to lead back through the other map:
    // crevasse[encrypt[i]] is i.
    const QByteArray encrypt = first.mid(5, 256), crevasse = first.mid(261, 256);
    for (int i = 3; i < 256; ++i) EXPECT_EQ(quint8(crevasse[quint8(encrypt[i])]), i);

    EXPECT_EQ(client.CrevasseNetBuffer(first), 4);
    // "sent" uses up the first key, which isn't 0. For the packet after it the key is 0, so its
    // byte 0x10 goes out as the bare map entry encrypt[0x10].
    QByteArray sent = "sent", next(4, '\x10');
    client.EncryptNetBuffer(sent);
    client.EncryptNetBuffer(next);
    EXPECT_EQ(next[0], encrypt[0x10]);
}

TEST_F(TPacketCipherTest, WhatIsTooShortOrTooLongStaysPlain) {
    QByteArray body = "abc";
    EXPECT_EQ(Client.EncryptNetBuffer(body), 0);
    EXPECT_EQ(Client.CrevasseNetBuffer(body), 0);
    EXPECT_EQ(body, "abc");
    body = QByteArray(CONST_NETWORK::PACKET_MAX_LEN + 1, 'x');
    EXPECT_EQ(Client.EncryptNetBuffer(body), 0);
    body.chop(1);
    // Exactly PACKET_MAX_LEN is still accepted and grows by the 5 bytes of a first packet, while
    // one byte more gave 0.
    EXPECT_EQ(Client.EncryptNetBuffer(body), CONST_NETWORK::PACKET_MAX_LEN + 5);

    // A first packet needs at least 4 + 1 + 256 + 256 = 517 bytes. With 516 the client returns 0
    // and must not take the maps as received, or the good packet below would fail.
    QByteArray first(516, 'x');
    EXPECT_EQ(Client.CrevasseNetBuffer(first), 0);
    EXPECT_EQ(first, QByteArray(516, 'x'));
    EXPECT_EQ(ToClient("good"), "good");
}

TEST_F(TPacketCipherTest, DamageIsAnError) {
    for (const int length : {517, 521}) { // maps, but no whole identifier behind them
        QByteArray body(length, 'x');
        EXPECT_THROW(Client.CrevasseNetBuffer(body), EndOfData) << length;
    }
    // With the maps delivered here, "later" is an ordinary packet, and the one flipped bit must be
    // caught without any maps being read.
    ToClient("good");
    QByteArray body = "later";
    Server.EncryptNetBuffer(body);
    body[2] = char(body[2] ^ 1);
    EXPECT_THROW(Client.CrevasseNetBuffer(body), Failure);
}

TEST_F(TPacketCipherTest, TheSharedNumbersAreChecked) {
    EXPECT_EQ(Inverse(TPacketCipherKeys::Load().CrevasseMap), TPacketCipherKeys::Load().EncryptMap);
    // In turn: no map at all, a map of 2 entries, an empty map with the addend missing too, and
    // text that isn't JSON.
    for (const char* broken : {R"({"packet_key": 1, "multiplier": 1, "addend": 1})",
                               R"({"encrypt_map": [0, 1], "packet_key": 1, "multiplier": 1, "addend": 1})",
                               R"({"encrypt_map": [], "packet_key": 1, "multiplier": 1})", "{"})
        EXPECT_THROW(TPacketCipherKeys::FromJson(broken), Failure) << broken;
}
} // namespace
