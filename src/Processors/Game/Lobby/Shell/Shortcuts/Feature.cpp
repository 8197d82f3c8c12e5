/*
 * Adds the shortcut bars to the lobby and gives their panels a layer of the lobby to open in.
 */
#include "Processors/Game/Common/TProcessorMountPoint.h"
#include "Processors/Game/Lobby/LobbyTables.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeatureShortcuts(TFeatures& features) {
    // ConstructBars has to come before this callback, since SetPanelLayer calls every bar.
    features.Add(LobbyFeature<TProcessorShortcuts>([](TProcessorShortcuts& bars, TProcessorLobby& lobby) {
        bars.SetPanelLayer(lobby.MountPoint(LAYER_ShortcutsSpecial)); // above the tips
    }));
}
