#include "Foundation/Network/TNetworkCore.h"

#include "Platform/Display/Stage.h"
#include "Resources/Constants/CONST_NETWORK.h"

using namespace CONST_NETWORK;

namespace {
constexpr qint64 TIME_DoubleClick = 500; // ms
}

void TNetworkCore::Update() {
    FTransceiver.Process();
    FPoolPacket->Update();
}

bool TNetworkCore::Expect(quint32 answer) {
    if (FExpected.contains(answer)) return false;
    const bool again = Stage::Main().IsClickedAgain();
    if (again && !FExpectedAgain && Clock::Now() < FExpectedAt + TIME_DoubleClick) return false;
    FExpectedAgain = again;
    FExpectedAt = Clock::Now();
    FExpected[answer] = Clock::After(TIME_Answer, this, [=, this] {
        FExpected.remove(answer);
        if (OnUnanswered) OnUnanswered();
    });
    return true;
}

void TNetworkCore::Answered(quint32 answer) { Clock::Cancel(FExpected.take(answer)); }

quint32 TNetworkCore::AnswerTo(quint32 request) { return request - PACKETID_CS_LOBBY_Base + PACKETID_SC_LOBBY_Base; }
