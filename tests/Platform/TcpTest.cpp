/*
 * Connects a TcpClient to a real server on the local host and follows both ends. The client's
 * callbacks add a word each to one string, so its content shows which were called, in what order
 * and how often. Most steps wait for the other side, as the answers come later and not within the
 * call.
 */
#include "Platform/Tcp.h"

#include "Platform/Clock.h"
#include "tests/Wait.h"

#include <QTcpServer>
#include <QTcpSocket>

#include <gmock/gmock.h>

#include <sys/socket.h>

namespace {
struct TcpTest : testing::Test {
    TcpTest() {
        Client.OnConnect = [this] { Told += "connect "; };
        Client.OnClose = [this] { Told += "close "; };
        Client.OnIOError = [this] { Told += "error "; };
        Client.OnSecurityError = [this] { Told += "security "; };
        Server.listen(QHostAddress::LocalHost);
    }
    // The clock is shared, and one test drives it by hand.
    ~TcpTest() override { Clock::FollowRealTime(); }

    void Connect() { Client.Connect(u"127.0.0.1"_s, Server.serverPort()); }
    // Waits for both ends, as either may be ready first. Counting from the string's old length
    // lets it be called again in the same test.
    void MeetPeer() {
        const auto before = Told.size();
        Connect();
        ASSERT_TRUE(WaitUntil([&] { return Told.size() > before && Server.hasPendingConnections(); }));
        Peer = Server.nextPendingConnection();
    }
    // Declared before Client and so destroyed after it, as the callbacks write here.
    std::string Told;
    QTcpServer Server;
    QTcpSocket* Peer = nullptr;
    TcpClient Client;
};

TEST_F(TcpTest, NumbersCrossBigEndianAndAShortReadTakesNothing) {
    MeetPeer();
    Client.Write<quint32>(8);
    Client.WriteBytes("abcd");
    Client.Flush();
    ASSERT_TRUE(WaitUntil([&] { return Peer->bytesAvailable() == 8; }));
    // The literal is split because "\x08abcd" would read the letters as more hex digits.
    EXPECT_EQ(Peer->readAll(), QByteArray("\0\0\0\x08"
                                          "abcd",
                                          8));

    Peer->write(QByteArray("\xFF\0\0\x01"
                           "xy",
                           6));
    ASSERT_TRUE(WaitUntil([&] { return Client.BytesAvailable() == 6; }));
    EXPECT_EQ(Client.Read<quint32>(), 0xFF000001);
    // Two bytes are left where four are needed. They must still be there for the next read.
    EXPECT_THROW(Client.Read<quint32>(), EndOfData);
    EXPECT_EQ(Client.ReadBytes(2), "xy");
}

TEST_F(TcpTest, APeersCloseIsToldOnceAndOurOwnNever) {
    MeetPeer();
    Peer->write("bye");
    Peer->disconnectFromHost();
    ASSERT_TRUE(WaitUntil([&] { return Told == "connect close "; }));
    Client.WriteBytes("late");
    EXPECT_EQ(Client.ReadBytes(3), "bye");

    MeetPeer();
    // Lingering for zero seconds makes the abort send a reset, which has to be told as a close and
    // not as an error.
    const linger reset{1, 0};
    ::setsockopt(int(Peer->socketDescriptor()), SOL_SOCKET, SO_LINGER, &reset, sizeof reset);
    Peer->abort();
    ASSERT_TRUE(WaitUntil([&] { return Told == "connect close connect close "; }));

    MeetPeer();
    Client.Close();
    ASSERT_TRUE(WaitUntil([&] { return Peer->state() == QAbstractSocket::UnconnectedState; }));
    MeetPeer();
    EXPECT_EQ(Told, "connect close connect close connect connect ");
}

TEST_F(TcpTest, AFailedAttemptIsToldOnceAndLater) {
    QTcpServer closed;
    closed.listen(QHostAddress::LocalHost);
    const qint32 port = closed.serverPort();
    closed.close();
    // The last port would become the server's own if it were cut to 16 bits, and the attempt would
    // wrongly succeed.
    for (const qint32 refused : {port, 0, 65536 + Server.serverPort()}) {
        Told.clear();
        Client.Connect(u"127.0.0.1"_s, refused);
        EXPECT_EQ(Told, "");
        ASSERT_TRUE(WaitUntil([&] { return Told == "error "; }));
    }
    MeetPeer();
    EXPECT_EQ(Told, "error connect ");
}

TEST_F(TcpTest, ASilentPeerIsGivenUpAndItsLateAnswerDropped) {
    Clock::DriveByHand();
    Client.SetConnectTimeout(3000);
    Connect();
    Clock::Advance(2999);
    EXPECT_EQ(Told, "");
    Clock::Advance(1);
    EXPECT_EQ(Told, "error ");
    MeetPeer();
    // Once connected, the time limit no longer applies.
    Clock::Advance(3000);
    EXPECT_EQ(Told, "error connect ");
}

TEST_F(TcpTest, AHandlerMayCloseAndConnectAnew) {
    int left = 3;
    // Replaces the callback that writes "connect ", so the string stays empty unless a close or an
    // error is told.
    Client.OnConnect = [&] {
        Client.Close();
        if (--left > 0) Connect();
    };
    Connect();
    EXPECT_TRUE(WaitUntil([&] { return left == 0; }));
    EXPECT_EQ(Told, "");
}
} // namespace
