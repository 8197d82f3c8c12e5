#pragma once

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/ChatOptions/TChatOptions.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyModule.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TLobbyShortcutModes.h"

// The base of the lobby's full-screen scenes, of which one is open at a time. It says what shows beside it: the lobby
// asks on each opening, and whenever the plate says that it wants something else now.
class TProcessorLobbyPlate : public TProcessorLobbyModule {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters) {
        TProcessorLobbyModule::Construct(parent, parameters);
        SetVisible(false);
    }
    // Once for each bar, before the plate is opened. What each plate shows stands in TLobbyShortcutModes.cpp.
    virtual void ShortcutModesSetup(TLobbyShortcutModes& modes) { modes.SetupFor(ClassName(*this)); }
    virtual void ChatOptionsSetup(TChatOptions& options) { options = {}; }
    // The player wants to go home. A scene that has something to lose asks him first.
    virtual void BackTownDialog() {
        SNetworkCore->PacketSend(CONST_NETWORK::PACKETID_CS_LOBBY_Enter_Town, SLogicsCore->Character()->TownID);
    }

protected:
    void ShortcutModesNotifyUpdate() { Call(&TLobbyParameters::OnUpdateShortcutModes); }
    void ChatOptionsNotifyUpdate() { Call(&TLobbyParameters::OnUpdateChatOption); }
};
