/*
 * Adds the first recharge window and the general recharge window to the lobby's feature list.
 */
#include "Processors/Game/Lobby/Recharge/TProcessorFirstRecharge.h"
#include "Processors/Game/Lobby/Recharge/TProcessorRecharge.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureRecharge(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorFirstRecharge>());
    features.Add(LobbyFeature<TProcessorRecharge>());
}
