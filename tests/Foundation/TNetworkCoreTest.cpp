/*
 * Checks what SNetworkCore does with packets: reusing them, writing their fields, and holding back
 * requests that must not go out twice. A test sends through the core and reads from a Server what
 * arrived, in the order of sending. Take() removes a packet, so Silent() is true again only once
 * everything sent has been taken.
 */
#include "Foundation/Network/TNetworkCore.h"

#include "Game.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Server.h"

namespace {
constexpr quint32 DRAW = CONST_NETWORK::PACKETID_CS_Ramen_MakeNooldeReq,
                  DRAWN = CONST_NETWORK::PACKETID_SC_Ramen_MakeNooldeRet;

struct TNetworkCoreTest : Game {
    quint32 Request = DRAW;
    // The answer follows the request at once, so the wait for DRAWN is already over when a second
    // click comes. What stops that click must therefore be the pointer handling, not
    // PacketSendOnce().
    void Draw() {
        SNetworkCore->PacketSendOnce(Request);
        SNetworkCore->Answered(DRAWN);
    }
};

TEST_F(TNetworkCoreTest, PacketsAreRecycledOnceNobodyHoldsThem) {
    const TPacket* first = SNetworkCore->PacketAcquire(1);
    // Held keeps packet 2 out of the sweep in Update(), while the raw pointer to packet 1 doesn't
    // count as a holder. That is why the third packet is the first one again.
    Held<TPacket> kept = SNetworkCore->PacketAcquire(2);
    EXPECT_NE(kept, first);
    kept->Data().Write<quint32>(5);
    SNetworkCore->Update();
    EXPECT_EQ(SNetworkCore->PacketAcquire(3), first);
    const TPacket* second = kept;
    kept = nullptr;
    SNetworkCore->Update();
    SNetworkCore->PacketAcquire(4);
    // Both packets are free by now and either may come back, but the 5 written into the second
    // must be gone from it.
    const Ref<TPacket> again = SNetworkCore->PacketAcquire(5);
    EXPECT_TRUE(again == first || again == second);
    EXPECT_EQ(again->Identifier(), 5);
    EXPECT_EQ(again->Data().Length(), 0);
    EXPECT_EQ(again->Data().Position(), 0);
}

TEST_F(TNetworkCoreTest, ARequestIsItsFieldsInOrder) {
    struct TRequest {
        quint32 Id = 0;
        QString Name;
        void Fields(FieldVisitor& v) { v("Id", Id)("Name", Name); }
    };
    Server server;
    SNetworkCore->PacketSend(7, quint32(5), u"ação"_s);
    SNetworkCore->PacketSend(8);
    const auto request = server.Take<TRequest>(7);
    EXPECT_EQ(request.Id, 5);
    EXPECT_EQ(request.Name, u"ação"_s);
    server.Take(8);
    EXPECT_TRUE(server.Silent());
}

TEST_F(TNetworkCoreTest, WhatCostsSomethingIsSentOnceUntilItsAnswer) {
    Server server;
    int missing = 0;
    SNetworkCore->OnUnanswered = [&] { ++missing; };
    SNetworkCore->PacketSendOnce(DRAW, 1u);
    SNetworkCore->Answered(CONST_NETWORK::PACKETID_SC_Ramen_QueryInfoRet);
    // The answer before this line belongs to another request, so the draw still waits and this one
    // is dropped: the server sees 1u and no 2u.
    SNetworkCore->PacketSendOnce(DRAW, 2u);
    EXPECT_EQ(server.Take<quint32>(DRAW), 1u);
    EXPECT_TRUE(server.Silent()) << "something else was answered";
    SNetworkCore->Answered(DRAWN);
    // The first pass finds missing at 0, the second at 1. Once TIME_Answer has gone by, the lost
    // answer has been counted and the same request may go out again.
    for (int count = 0; count < 2; ++count) {
        SNetworkCore->PacketSendOnce(DRAW);
        server.Take(DRAW);
        EXPECT_EQ(missing, count);
        Clock::Advance(TNetworkCore::TIME_Answer);
    }
}

TEST_F(TNetworkCoreTest, ADoubleClickPaysOnceHoweverSoonItIsAnswered) {
    Server server;
    const auto button = Create<DisplayContainer>();
    button->Graphics().BeginFill(Qt::red);
    button->Graphics().DrawRect(0, 0, 100, 30);
    button->On<&TNetworkCoreTest::Draw>(Pointer::Click, this);
    TheStage().AddChild(button);
    // The last argument of PointerDown() marks the press as the second half of a double click.
    const auto isSent = [&](bool again) {
        TheStage().PointerDown({50, 15}, Stage::NoModifiers, again);
        TheStage().PointerUp({50, 15});
        return !server.Silent();
    };
    EXPECT_TRUE(isSent(false));
    server.Take(DRAW);
    Request = CONST_NETWORK::PACKETID_CS_Ramen_GiveNoodleReq;
    EXPECT_FALSE(isSent(true)) << "also when the button does something else by now";
    Request = DRAW;
    EXPECT_TRUE(isSent(false)) << "who clicks three times wants more";
    server.Take(DRAW);
    // This click lands outside the 100 by 30 button, so the double click that follows has only its
    // second half on it, and that half counts.
    TheStage().ClickAt({500, 500});
    EXPECT_TRUE(isSent(true)) << "the first half has chosen, the second buys";
}
} // namespace
