/*
 * Adds the VIP shop and the free-buy window to the features of the lobby.
 */
#include "Processors/Game/Lobby/Events/VipEvents/TProcessorVipEvents.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureVipEvents(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorVipShop>());
    features.Add(LobbyFeature<TProcessorVIPFreeBuy>());
}
