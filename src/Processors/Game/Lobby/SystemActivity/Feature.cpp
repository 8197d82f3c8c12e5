#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/SystemActivity/TProcessorSystemActivity.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeatureSystemActivity(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorSystemActivity>([](TProcessorSystemActivity& window, TProcessorLobby& lobby) {
        if (const auto bars = lobby.Feature<TProcessorShortcuts>())
            window.OnOpenActivity = Bind<&TProcessorShortcuts::UpdateShortcutsState>(bars.Get());
    }));
}
