/*
 * Registers the two VIP windows as lobby features, TProcessorVIP first and then
 * TProcessorConsumeVip.
 */
#include "Processors/Game/Lobby/Shops/Vip/TProcessorConsumeVip.h"
#include "Processors/Game/Lobby/Shops/Vip/TProcessorVIP.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureVip(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorVIP>());
    features.Add(LobbyFeature<TProcessorConsumeVip>());
}
