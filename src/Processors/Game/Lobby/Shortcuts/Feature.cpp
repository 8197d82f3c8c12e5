/*
 * Registers TProcessorShortcuts as a lobby feature in the given set.
 */
#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureShortcuts(TFeatures& features) { features.Add(LobbyFeature<TProcessorShortcuts>()); }
