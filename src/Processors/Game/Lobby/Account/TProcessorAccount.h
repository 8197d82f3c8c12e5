#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"

// The player's account. It never shows: it takes what the server says of the character at the start, and enters the
// town.
class TProcessorAccount : public TProcessorLobbyPlate {
public:
    std::function<void()> OnLoadFollowUp; // the character is there

protected:
    void PacketRegisterRoutines() override;

private:
    void PacketPerform_SC_CharInfoNtf(TPacket& packet);
};
