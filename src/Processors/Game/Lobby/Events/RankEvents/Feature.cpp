/*
 * Adds both ranking events to the lobby, one for recharging, one for consuming.
 */
#include "Processors/Game/Lobby/Events/RankEvents/TProcessorRankEvent.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureRankEvents(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorRechargeRank>());
    features.Add(LobbyFeature<TProcessorConsumeRank>());
}
