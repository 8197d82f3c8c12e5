/*
 * Drives the connection and the packet pool, and keeps a timer for each awaited answer, which ends
 * when Answered cancels it or the time is up.
 */
#include "Foundation/Network/TNetworkCore.h"

#include "Platform/Display/Stage.h"
#include "Resources/Constants/CONST_NETWORK.h"

using namespace CONST_NETWORK;

void TNetworkCore::Update() {
    FTransceiver.Process();
    FPoolPacket->Update();
}

void TNetworkCore::Transmit(TPacket* packet) {
    if (ConnectionVerify()) Stage::Main().ClickCounts();
    FTransceiver.PacketTransmit(packet);
}

bool TNetworkCore::Expect(quint32 answer) {
    if (FExpected.contains(answer)) return false;
    FExpected[answer] = Clock::After(TIME_Answer, this, [=, this] {
        FExpected.remove(answer);
        if (OnUnanswered) OnUnanswered();
    });
    return true;
}

void TNetworkCore::Answered(quint32 answer) { Clock::Cancel(FExpected.take(answer)); }

// The request at its base plus 5 has its answer at the other base plus 5.
quint32 TNetworkCore::AnswerTo(quint32 request) { return request - PACKETID_CS_LOBBY_Base + PACKETID_SC_LOBBY_Base; }
