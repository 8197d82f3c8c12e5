/*
 * Checks that the window shows only while its event is open, by writing the server's packets by
 * hand and passing them straight to the window's handler.
 */
#include "Processors/Game/Lobby/Events/DragonBoat/TProcessorDragonBoat.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"

namespace {
struct TProcessorDragonBoatTest : Lobby {
    // The fields must be written in the order the handler reads them: state, end time, page. Going
    // back to position 0 lets it read from the start.
    void Tell(TProcessorDragonBoat& window, bool open, const QString& page) {
        const Ref<TPacket> packet = SNetworkCore->PacketAcquire(0);
        Wire<quint8>::Write(packet->Data(), open);
        Wire<quint32>::Write(packet->Data(), STimingCore->GetServerTick() + 100);
        Wire<QString>::Write(packet->Data(), page);
        packet->Data().SetPosition(0);
        window.PerformPacket_SC_OpenActiveRet(*packet);
    }
};

TEST_F(TProcessorDragonBoatTest, IsOpenAsLongAsItsEvent) {
    const auto window = Open<TProcessorDragonBoat>(u"-DragonBoat"_s);
    EXPECT_FALSE(window->Visible()) << "nobody has told of an event";
    EXPECT_EQ(Closed, 1);
    int told = 0;
    SLobbyNews->Buttons.Hear([&] { ++told; });
    Tell(*window, true, u"https://jogo.example"_s);
    window->Mount();
    Run();
    EXPECT_TRUE(window->Visible());
    Tell(*window, false, {});
    EXPECT_FALSE(window->Visible());
    // Opening and closing the event each tell the lobby's buttons once.
    EXPECT_EQ(told, 2);
}
} // namespace
