#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

// A window that a plate or another window keeps for itself. It lies above everything else of the lobby, and what is
// below it rests. Whoever keeps it closes it when he is closed: `FMall->Unmount();`
class TProcessorSubWindow : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* owner, TLobbyParameters* parameters);
};
