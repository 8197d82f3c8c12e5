/*
 * Adds the backpack to the lobby's features through LobbyFeature.
 */
#include "Processors/Game/Lobby/Items/Backpack/TProcessorBackpack.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureBackpack(TFeatures& features) { features.Add(LobbyFeature<TProcessorBackpack>()); }
