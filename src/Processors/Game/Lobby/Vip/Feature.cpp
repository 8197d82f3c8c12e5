/*
 * Adds two VIP windows to the lobby as separate features, TProcessorVIP first.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/Vip/TProcessorConsumeVip.h"
#include "Processors/Game/Lobby/Vip/TProcessorVIP.h"

void FeatureVip(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorVIP>());
    features.Add(LobbyFeature<TProcessorConsumeVip>());
}
