/*
 * Adds the VIP shop and the free-buy window, which share one header.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/VipEvents/TProcessorVipEvents.h"

void FeatureVipEvents(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorVipShop>());
    features.Add(LobbyFeature<TProcessorVIPFreeBuy>());
}
