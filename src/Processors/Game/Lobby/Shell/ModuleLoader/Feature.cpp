/*
 * Adds the loading cover to the lobby's list of features.
 */
#include "Processors/Game/Lobby/Shell/ModuleLoader/TProcessorModuleLoader.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureModuleLoader(TFeatures& features) { features.Add(LobbyFeature<TProcessorModuleLoader>()); }
