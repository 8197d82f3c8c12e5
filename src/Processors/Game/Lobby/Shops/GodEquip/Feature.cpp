/*
 * Adds the window selling the profession's equipment set to the lobby.
 */
#include "Processors/Game/Lobby/Shops/GodEquip/TProcessorGodEquip.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureGodEquip(TFeatures& features) { features.Add(LobbyFeature<TProcessorGodEquip>()); }
