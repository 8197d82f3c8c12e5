/*
 * Adds the two gift code windows, each with its own packets, to the game's features.
 */
#include "Processors/Game/Lobby/Account/GiftCodes/TProcessorCDK.h"
#include "Processors/Game/Lobby/Account/GiftCodes/TProcessorDiscord.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureGiftCodes(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorCDK>());
    features.Add(LobbyFeature<TProcessorDiscord>());
}
