#pragma once

#include "Processors/Game/Lobby/Shell/Counter/CounterPackets.h"
#include "Processors/TProcessorGame.h"

// Asks the server for counters. A feature posts a signal with the keys that it wants (QList<quint32>) to one of the
// SIGNALDESTINATIONS_COUNTER, and finds each value as a signal at the destination that the key belongs to. One signal
// of each destination is served in a frame.
class TProcessorCounter : public TProcessorGame {
public:
    void LogicsPerform() override;

protected:
    void PacketRegisterRoutines() override;

private:
    void PacketPerform_SC_CounterRet(TPacket& packet);
};
