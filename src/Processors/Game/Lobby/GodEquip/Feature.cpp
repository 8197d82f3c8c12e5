/*
 * Registers TProcessorGodEquip as a lobby feature without any further wiring.
 */
#include "Processors/Game/Lobby/GodEquip/TProcessorGodEquip.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureGodEquip(TFeatures& features) { features.Add(LobbyFeature<TProcessorGodEquip>()); }
