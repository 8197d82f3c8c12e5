/*
 * Adds the loading screen to the lobby and gives the lobby one switch for it, ModuleLoaderRun:
 * true starts it, false stops it.
 */
#include "Processors/Game/Lobby/ModuleLoader/TProcessorModuleLoader.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeatureModuleLoader(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorModuleLoader>([](TProcessorModuleLoader& loader, TProcessorLobby& lobby) {
        lobby.ModuleLoaderRun = [&loader](bool runs) { runs ? loader.Start() : loader.Stop(); };
    }));
}
