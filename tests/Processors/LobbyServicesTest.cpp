/*
 * Tests two services without a window. The connect probe works through a list of servers on real
 * local sockets and reports through a callback. The counter processor turns signals into requests
 * to the server, and the server's answers into signals.
 */
#include "Game.h"
#include "Logics/Signals/TSignal.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Shell/Counter/TProcessorCounter.h"
#include "Processors/Game/Lobby/Shell/SocketSpeed/TSocketSpeed.h"
#include "Resources/Constants/CONST_COUNTER.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Server.h"

#include <QTcpServer>

using namespace CONST_COUNTER;
using namespace CONST_NETWORK;
using namespace CONST_SIGNAL;

namespace {
using LobbyServicesTest = Game;

TEST_F(LobbyServicesTest, TheConnectProbeGoesOnToTheServerThatAccepts) {
    QTcpServer open, closed;
    // Listening and then closing yields a port number that was just free, so that connecting to it
    // is refused at once.
    open.listen(QHostAddress::LocalHost);
    closed.listen(QHostAddress::LocalHost);
    const quint16 refusing = closed.serverPort();
    closed.close();

    QList<quint32> ports, times;
    SSocketSpeed->EndCallBack = [&](const QString&, quint32 port, quint32 milliseconds) {
        ports += port;
        times += milliseconds;
    };
    SSocketSpeed->Start();
    // With an empty list the callback still comes, once, with TIME_None. That is why the probe's
    // real result is the second entry.
    EXPECT_EQ(times, QList<quint32>{TSocketSpeed::TIME_None}); // no server
    // Neither the empty address nor the refusing port may report anything: the second callback
    // already has to name the open port.
    SSocketSpeed->AddServerInfo({}, 1);
    SSocketSpeed->AddServerInfo(u"127.0.0.1"_s, refusing);
    SSocketSpeed->AddServerInfo(u"127.0.0.1"_s, open.serverPort());
    SSocketSpeed->Start();
    ASSERT_TRUE(WaitUntil([&] { return ports.size() == 2; }));
    EXPECT_EQ(ports[1], open.serverPort());
    EXPECT_LT(times[1], TSocketSpeed::CONST_TIMEOUT);
}

TEST_F(LobbyServicesTest, CountersAreAskedForAndAnsweredWithSignals) {
    Server server;
    const auto counter = Create<TProcessorCounter>(nullptr);
    for (const quint32 key : {KEY_VIP_ReceiveState, KEY_GoldNinja})
        SLogicsCore->SignalPost(SIGNALDESTINATION_COUNTER_VIP_Req, 0, 0, QList<quint32>{key, key});
    // One pass sends one request, although two signals are waiting; the second goes out with the
    // next pass.
    counter->LogicsPerform();
    EXPECT_EQ(server.Take<TCounterRequest>(PACKETID_CS_Counter_CounterReq).Keys,
              QList<quint32>({KEY_VIP_ReceiveState, KEY_VIP_ReceiveState}));
    EXPECT_TRUE(server.Silent());
    counter->LogicsPerform();
    EXPECT_EQ(server.Take<TCounterRequest>(PACKETID_CS_Counter_CounterReq).Keys.size(), 2);

    // It announces four, of which one belongs to nobody, and one doesn't come.
    server.Answer(*counter, PACKETID_SC_Counter_CounterRet, quint16(4), KEY_Recharge, 0xFFFFFFFFu, 9999u, 1u,
                  KEY_FirstRecharge, 3u);
    const auto take = [] {
        const auto signal = SLogicsCore->SignalRetrieve(SIGNALDESTINATION_ACTIVE_RechargeDetail_Ret);
        return signal ? std::pair(signal->Identifier(), signal->Value()) : std::pair(0u, 0);
    };
    // The value 0xFFFFFFFF arrives in the signal as the signed number -1.
    EXPECT_EQ(take(), std::pair(KEY_Recharge, -1));
    EXPECT_EQ(take(), std::pair(KEY_FirstRecharge, 3));
    EXPECT_EQ(SLogicsCore->SignalCount(), 0);
    // Key 9999 causes no signal, but its value is stored with the other limits all the same.
    EXPECT_EQ(*SLogicsCore->CounterLimit().Get(9999), 1u);
}
} // namespace
