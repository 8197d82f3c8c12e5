#include "Foundation/Network/TNetworkCore.h"

void TNetworkCore::Update() {
    FTransceiver.Process();
    FPoolPacket->Update();
}
