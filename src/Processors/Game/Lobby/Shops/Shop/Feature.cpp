/*
 * Adds the shop window to the lobby's features.
 */
#include "Processors/Game/Lobby/Shops/Shop/TProcessorWindowShop.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureShopWindow(TFeatures& features) { features.Add(LobbyFeature<TProcessorWindowShop>()); }
