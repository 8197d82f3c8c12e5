/*
 * Registers the CDK and Discord processors as two separate lobby features, neither with wiring.
 */
#include "Processors/Game/Lobby/GiftBag/TProcessorCDK.h"
#include "Processors/Game/Lobby/GiftBag/TProcessorDiscord.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureGiftBag(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorCDK>());
    features.Add(LobbyFeature<TProcessorDiscord>());
}
