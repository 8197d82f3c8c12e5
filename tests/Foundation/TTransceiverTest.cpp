/*
 * Drives a client transceiver against a local TCP peer, or feeds bytes straight into it, and
 * compares the packets it queues with what was put in. A frame is a four-byte length that counts
 * itself, then an identifier of four bytes and the data; with the cipher on, what follows the
 * length is scrambled. Connection changes come through the same queue under special identifiers,
 * so the tests drain it at each stage. A test has to call MeetPeer before it uses Peer.
 */
#include "Foundation/Network/TTransceiver.h"

#include "Foundation/Network/TTransceiverServer.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Game.h"
#include "Platform/Random.h"

#include <QTcpServer>
#include <QTcpSocket>

using namespace CONST_NETWORK;

namespace {
using testing::ElementsAre;
using testing::IsEmpty;

// The length is given apart from the body so that a test can state a false one.
QByteArray Frame(quint32 length, const QByteArray& body) {
    ByteBuffer frame;
    frame.Write<quint32>(length);
    frame.WriteBytes(body);
    return frame.Bytes();
}
QByteArray Frame(const QByteArray& body) { return Frame(quint32(4 + body.size()), body); }

TPacketCipherServer Scrambler() {
    TPacketCipherServer cipher(TPacketCipherKeys::Load());
    cipher.InitRandom();
    return cipher;
}

struct TTransceiverTest : Game {
    struct TReceived {
        quint32 Identifier;
        QByteArray Data;
        bool operator==(const TReceived&) const = default;
    };

    TTransceiverTest() {
        Server.listen(QHostAddress::LocalHost);
        Client.SetServerHost(u"127.0.0.1"_s);
        Client.SetServerPort(Server.serverPort());
    }

    // Empties the queue, so a later call sees only what arrived in between.
    std::vector<TReceived> Take() {
        std::vector<TReceived> received;
        while (const Ref<TPacket> packet = Client.PacketReceive())
            received.push_back({packet->Identifier(), packet->Data().ReadRest()});
        return received;
    }
    std::vector<quint32> TakeIdentifiers() {
        std::vector<quint32> identifiers;
        for (const TReceived& packet : Take()) identifiers.push_back(packet.Identifier);
        return identifiers;
    }
    // Waits for both ends, since the client can be connected before the server has the socket
    // ready to hand over. The connect notice is consumed here, which leaves the queue empty for
    // the test.
    void MeetPeer() {
        Client.Connect();
        ASSERT_TRUE(WaitUntil([&] {
            return Client.ConnectionState() == TTransceiver::CONNECTIONSTATE_Connected &&
                   Server.hasPendingConnections();
        }));
        Peer = Server.nextPendingConnection();
        EXPECT_THAT(TakeIdentifiers(), ElementsAre(PACKETID_SocketConnect));
    }
    void Transmit(quint32 identifier, const QByteArray& data) {
        const Ref<TPacket> packet = Pool->Acquire(identifier);
        packet->Data().WriteBytes(data);
        Client.PacketTransmit(packet);
    }
    QByteArray AtPeer(qsizetype count) {
        EXPECT_TRUE(WaitUntil([&] { return Peer->bytesAvailable() >= count; }));
        return Peer->readAll();
    }

    // Declared before Client, which is built on it, so that it is also destroyed after Client.
    Ref<TPoolPacket> Pool = Create<TPoolPacket>();
    TTransceiver Client{*Pool};
    QTcpServer Server;
    // Owned by Server, as Qt makes pending connections children of the listening object.
    QTcpSocket* Peer = nullptr;
};

TEST_F(TTransceiverTest, FramesAreCutOutOfTheStream) {
    // The two trailing zeros are the first half of the next length, 00 00 00 0B, and the third
    // frame therefore continues from its byte 2.
    Client.ReceivingPerform(Frame("one!data") + Frame("two!") + QByteArray(2, '\0'));
    EXPECT_THAT(Take(), ElementsAre(TReceived{0x6F6E6521, "data"}, TReceived{0x74776F21, ""}));
    const QByteArray third = Frame("six!abc");
    Client.ReceivingPerform(third.mid(2, 5));
    EXPECT_THAT(Take(), IsEmpty());
    Client.ReceivingPerform(third.mid(7));
    EXPECT_THAT(Take(), ElementsAre(TReceived{0x73697821, "abc"}));
}

TEST_F(TTransceiverTest, NothingFollowsTheDataOfAScrambledPacket) {
    TTransceiverServer server(Scrambler());
    Client.SetIsCipher(true);
    // One server object makes the three frames in turn, and data of 5, 4 and 0 bytes must come
    // back at exactly its own length.
    for (const QByteArray data : {"first", "data", ""}) {
        Client.ReceivingPerform(server.Frame(7, data));
        EXPECT_THAT(Take(), ElementsAre(TReceived{7, data}));
    }
}

TEST_F(TTransceiverTest, AStreamThatMakesNoSenseEndsTheConnection) {
    // A length of 3 cannot even cover its own four bytes, and bodies of 0 or 3 bytes are too short
    // for an identifier.
    struct {
        QByteArray Bytes;
        QString Error;
        bool Cipher = false;
    } const cases[] = {
        {Frame(3, ""), u"Invalid Packet Length."_s},
        {Frame(0x80000000, ""), u"Invalid Packet Length."_s},
        {Frame(TPacketFrames::SIZE_MaxFrame + 1, ""), u"Invalid Packet Length."_s},
        {Frame(""), u"End of data"_s},
        {Frame("abc"), u"End of data"_s},
        {Frame("abc"), u"End of data"_s, true},
        {Frame(QByteArray(517, 'x')), u"End of data"_s, true},
        {Frame(QByteArray(600, 'x')), u"Network data error"_s, true},
    };
    for (const auto& [bytes, error, cipher] : cases) {
        SCOPED_TRACE(error.toStdString() + " " + std::to_string(bytes.size()));
        MeetPeer();
        Client.SetIsCipher(cipher);
        // The extra bytes remain unread behind the bad frame. They must not turn up at the front
        // of the next connection's stream.
        Peer->write(bytes + "rest");
        ExpectError(error);
        EXPECT_TRUE(WaitUntil([&] {
            Client.Process();
            return Client.ConnectionState() == TTransceiver::CONNECTIONSTATE_Failed;
        }));
        EXPECT_THAT(TakeIdentifiers(), ElementsAre(PACKETID_SocketError));
        EXPECT_TRUE(WaitUntil([&] { return Peer->state() == QAbstractSocket::UnconnectedState; }));

        Client.Connect(); // a failure is left through Disconnect only
        EXPECT_EQ(Client.ConnectionState(), TTransceiver::CONNECTIONSTATE_Failed);
        Client.Disconnect();
        MeetPeer();
        Client.SetIsCipher(false);
        // Reads as a whole frame only if nothing of the failed connection is left in the buffer.
        Client.ReceivingPerform(Frame("good"));
        EXPECT_THAT(TakeIdentifiers(), ElementsAre(0x676F6F64));
        Client.Disconnect();
    }
}

TEST_F(TTransceiverTest, PacketsLeaveAtOnceAndOnlyWhileConnected) {
    Transmit(1, "lost");
    Client.Connect();
    Transmit(1, "lost");
    MeetPeer();
    Transmit(0x01810000, "abc");
    // 4 bytes of length, 4 of identifier and 3 of data. Being the first bytes the peer gets, they
    // also show that both earlier packets were dropped and not held back.
    EXPECT_EQ(AtPeer(11), Frame(QByteArray::fromHex("01810000") + "abc"));

    Client.SetIsCipher(true);
    // The oversized packet is reported and skipped, and the connection goes on to carry the next
    // two.
    ExpectError(u"Packet 0x00000002 is too long to be sent"_s);
    Transmit(2, QByteArray(PACKET_MAX_LEN, 'x'));
    const Ref<TPacket> packet = Pool->Acquire(3);
    Client.PacketTransmit(packet);
    Transmit(4, "four");
    const QByteArray sent = AtPeer(13 + 13);
    // Scrambling happens in the packet's own buffer, so after transmission its data is no longer
    // the plain text.
    EXPECT_EQ(packet->Data().Bytes(), sent.mid(4, 9));
    std::vector<TReceived> arrived;
    TTransceiverServer(Scrambler()).Receive(sent.first(13), [&](quint32 identifier, ByteBuffer& data) {
        arrived.push_back({identifier, data.ReadRest()});
    });
    EXPECT_THAT(arrived, ElementsAre(TReceived{3, ""}));
}

TEST_F(TTransceiverTest, TheSocketTellsItsEndOnce) {
    MeetPeer();
    Peer->write(Frame("late"));
    Peer->disconnectFromHost();
    // Waits for the bytes to arrive without taking them, so that Process meets the closed socket
    // with a frame still waiting.
    ASSERT_TRUE(WaitUntil([&] { return Client.ReceivedPacketCount() > 0; }));
    Client.Process(); // what had not been read by then is gone
    EXPECT_EQ(Client.ConnectionState(), TTransceiver::CONNECTIONSTATE_Disconnected);
    EXPECT_THAT(TakeIdentifiers(), ElementsAre(PACKETID_SocketDisconnect));

    MeetPeer();
    Client.Disconnect();
    ASSERT_TRUE(WaitUntil([&] { return Peer->state() == QAbstractSocket::UnconnectedState; }));
    // Disconnecting from this side queues no notice, unlike an end that comes from the peer.
    EXPECT_THAT(Take(), IsEmpty());

    Server.close();
    Client.Connect();
    ASSERT_TRUE(WaitUntil([&] { return Client.ConnectionState() == TTransceiver::CONNECTIONSTATE_Failed; }));
    EXPECT_THAT(TakeIdentifiers(), ElementsAre(PACKETID_SocketError));
}

TEST_F(TTransceiverTest, SilenceIsCountedWhateverIsSent) {
    int told = 0;
    Client.OnSilenceDetected = [&](TTransceiver*) { ++told; };
    // Returns how often silence was told in this step and resets the count for the next one.
    const auto after = [&](int milliseconds) {
        Clock::Advance(milliseconds);
        STimingCore->Update();
        Client.Process();
        return std::exchange(told, 0);
    };
    MeetPeer();
    EXPECT_EQ(after(20000), 0);
    Client.SetSilenceDetection(true);
    EXPECT_EQ(after(19999), 0);
    // Neither sending nor switching on again restarts the count: 19999 + 1 ms reaches the limit of
    // 20000.
    Transmit(1, "");
    Client.SetSilenceDetection(true); // it is on already
    EXPECT_EQ(after(1), 1);
    EXPECT_EQ(after(19999), 0);
    // Switching off and on does restart it; otherwise the next millisecond would complete another
    // 20000.
    Client.SetSilenceDetection(false);
    Client.SetSilenceDetection(true);
    EXPECT_EQ(after(1), 0);
    Client.Disconnect();
    EXPECT_EQ(after(20000), 0);
}

// Good frames, cut, merged and damaged.
TEST_F(TTransceiverTest, NothingThatArrivesDoesHarm) {
    // Hundreds of runs are meant to fail, so their reports are silenced until the old reporter is
    // put back.
    const TReporter before = SetReporter([](const QString&) {});
    int packets = 0, failures = 0;
    for (quint32 seed = 1; seed <= 400; ++seed) {
        // Seeding by run number lets a single failing run be repeated.
        Random::Seed(seed);
        TTransceiverServer server(Scrambler());
        QByteArray stream;
        for (int i = Random::Below(20); i >= 0; --i)
            stream += server.Frame(quint32(i), QByteArray(Random::Below(200), char(i)));
        const int damages = Random::Below(4);
        for (int i = 0; i < damages; ++i) {
            const int at = Random::Below(int(stream.size()));
            if (Random::Below(2)) stream[at] = char(Random::Below(256));
            else stream.remove(at, Random::Below(10));
        }
        // Now and then the cipher is off while the stream is scrambled, which makes even undamaged
        // frames senseless.
        Client.SetIsCipher(Random::Below(8) != 0);
        Client.ConnectLocally([](const QByteArray&) {});
        while (!stream.isEmpty() && Client.ConnectionState() != TTransceiver::CONNECTIONSTATE_Failed) {
            const int count = Random::Below(300) + 1;
            Client.ReceivingPerform(stream.first(std::min<qsizetype>(count, stream.size())));
            stream.remove(0, count);
            packets += int(Take().size());
            Pool->Update();
        }
        failures += Client.ConnectionState() == TTransceiver::CONNECTIONSTATE_Failed;
    }
    SetReporter(before);
    // These bounds keep the test meaningful: many packets must get through, and runs must end both
    // with and without a failure.
    EXPECT_GT(packets, 1000);
    EXPECT_GT(failures, 100);
    EXPECT_LT(failures, 390);
}
} // namespace
