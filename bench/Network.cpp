// What a packet costs on its way in: cut out of the stream, descrambled, and brought to its handler.
#include "Foundation/Network/TTransceiver.h"
#include "Foundation/Network/TTransceiverServer.h"
#include "Processors/TProcessorGame.h"

#include <QCoreApplication>

#include <benchmark/benchmark.h>

using namespace CONST_NETWORK;

namespace {
// They route like the lobby and one of its windows.
struct TWindow : TProcessorGame {
    // Takes the 20 identifiers that SmallPackets sends; their handler adds up what the packets
    // carry.
    void PacketRegisterRoutines() override {
        for (quint32 id = 0; id < 20; ++id) FPacketRoutines.Register<&TWindow::Sum>(PACKETID_SC_LOBBY_Base + id, this);
    }
    void Sum(TPacket& packet) { Total += packet.Data().Read<quint32>(); }
    quint64 Total = 0;
};
struct TLobby : TProcessorGame {
    void PacketRegisterRoutines() override {
        // Registers 120 ranges of 256 identifiers, from offset 30720 down to 256. The unsigned
        // base stops at 0 before it could wrap; the range at 0 is left for Forward. The lookup
        // thus has many ranges to choose from, though only one of them is used.
        for (quint32 base = 120 << 8; base > 0; base -= 256)
            FPacketRoutines.RegisterRange<&TLobby::Ignore>(PACKETID_SC_LOBBY_Base + base,
                                                           PACKETID_SC_LOBBY_Base + base + 255, this);
        FPacketRoutines.RegisterRange<&TLobby::Forward>(PACKETID_SC_LOBBY_Base, PACKETID_SC_LOBBY_Base + 255, this);
    }
    void Ignore() {}
    void Forward(TPacket& packet) { Window->PacketProcess(&packet); }
    Ref<TWindow> Window = Create<TWindow>(nullptr);
};

void SmallPackets(benchmark::State& state) {
    int argc = 0;
    const QCoreApplication application(argc, nullptr);
    const Session session;
    const Ref<TPoolPacket> pool = Create<TPoolPacket>();
    const Ref<TLobby> lobby = Create<TLobby>(nullptr);
    TTransceiver client(*pool);
    client.SetIsCipher(true);
    TPacketCipherServer cipher(TPacketCipherKeys::Load());
    cipher.InitRandom();

    constexpr int Frames = 100, PacketsInFrame = 100;
    TTransceiverServer server(cipher);
    std::vector<QByteArray> frames(Frames);
    // The stream is framed and scrambled once, outside the timing. Each element joins 100 packets,
    // so that the client has to cut them apart; the identifiers go round 0 to 19, five times in
    // each frame.
    for (QByteArray& frame : frames)
        for (quint32 i = 0; i < PacketsInFrame; ++i)
            frame += server.Frame(PACKETID_SC_LOBBY_Base + i % 20, QByteArray("\0\0\0\1data", 8));

    quint64 expected = 0;
    for (auto _ : state) {
        // Every round replays the same bytes from the beginning, so the connection is started anew
        // before them. What is handed to the empty function is dropped.
        client.ConnectLocally([](const QByteArray&) {});
        client.PacketReceive();
        for (const QByteArray& frame : frames) {
            // Each frame is emptied to the last packet before the next one arrives, and the pool
            // is updated once per frame.
            client.ReceivingPerform(frame);
            while (const Ref<TPacket> packet = client.PacketReceive()) lobby->PacketProcess(packet);
            pool->Update();
        }
        expected += Frames * PacketsInFrame;
    }
    // Each packet has to read as the number 1, so the sum equals the count, 10,000 for each round.
    // A packet that is lost, misrouted or wrongly descrambled makes the benchmark fail instead of
    // looking fast.
    if (lobby->Window->Total != expected) state.SkipWithError("packets were lost");
    state.SetItemsProcessed(qint64(expected));
}
BENCHMARK(SmallPackets);
} // namespace
