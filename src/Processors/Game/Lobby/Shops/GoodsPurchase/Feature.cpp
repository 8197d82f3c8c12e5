/*
 * Adds the window asking for the quantity of a mall purchase.
 */
#include "Processors/Game/Lobby/Shops/GoodsPurchase/TProcessorGoodsPurchase.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureGoodsPurchase(TFeatures& features) { features.Add(LobbyFeature<TProcessorGoodsPurchase>()); }
