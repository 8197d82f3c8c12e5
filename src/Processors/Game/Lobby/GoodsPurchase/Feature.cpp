/*
 * Registers TProcessorGoodsPurchase as a lobby feature without any further wiring.
 */
#include "Processors/Game/Lobby/GoodsPurchase/TProcessorGoodsPurchase.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureGoodsPurchase(TFeatures& features) { features.Add(LobbyFeature<TProcessorGoodsPurchase>()); }
