#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Lobby/Unlock/TProcessorUnlock.h"

void FeatureUnlock(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorUnlock>([](TProcessorUnlock& unlock, TProcessorLobby& lobby) {
        if (const auto bars = lobby.Feature<TProcessorShortcuts>()) {
            unlock.OnUpdateShortcutsState = Bind<&TProcessorShortcuts::UpdateShortcutsState>(bars.Get());
            unlock.OnQueryButton = Bind<&TProcessorShortcuts::Button>(bars.Get());
        }
    }));
}
