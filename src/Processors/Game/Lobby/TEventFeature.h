#pragma once

#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

// The window of an event, whose button comes and goes with it: `features.Add(EventFeature<TProcessorVipShop>());`
template <class T> TLobbyFeature EventFeature(std::function<void(T&, TProcessorLobby&)> wire = nullptr) {
    return LobbyFeature<T>([wire](T& window, TProcessorLobby& lobby) {
        if (wire) wire(window, lobby);
        if (const auto bars = lobby.Feature<TProcessorShortcuts>())
            window.OnOpenActivity = Bind<&TProcessorShortcuts::UpdateShortcutsState>(bars.Get());
    });
}
