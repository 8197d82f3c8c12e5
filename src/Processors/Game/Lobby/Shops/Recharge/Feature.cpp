/*
 * Adds two windows to the lobby's features: the first-recharge gift, then the recharge activities.
 */
#include "Processors/Game/Lobby/Shops/Recharge/TProcessorFirstRecharge.h"
#include "Processors/Game/Lobby/Shops/Recharge/TProcessorRecharge.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureRecharge(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorFirstRecharge>());
    features.Add(LobbyFeature<TProcessorRecharge>());
}
