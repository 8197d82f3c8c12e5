#include "Foundation/Network/TNetworkCore.h"

#include "Game.h"

namespace {
struct TNetworkCoreTest : Game {};

TEST_F(TNetworkCoreTest, PacketsAreRecycledOnceNobodyHoldsThem) {
    const TPacket* first = SNetworkCore->PacketAcquire(1);
    Held<TPacket> kept = SNetworkCore->PacketAcquire(2);
    EXPECT_NE(kept, first);
    kept->Data().Write<quint32>(5);
    SNetworkCore->Update();
    EXPECT_EQ(SNetworkCore->PacketAcquire(3), first);
    const TPacket* second = kept;
    kept = nullptr;
    SNetworkCore->Update();
    SNetworkCore->PacketAcquire(4);
    const Ref<TPacket> again = SNetworkCore->PacketAcquire(5);
    EXPECT_TRUE(again == first || again == second);
    EXPECT_EQ(again->Identifier(), 5);
    EXPECT_EQ(again->Data().Length(), 0);
    EXPECT_EQ(again->Data().Position(), 0);
}
} // namespace
