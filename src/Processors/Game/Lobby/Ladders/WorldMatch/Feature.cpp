/*
 * Adds the world match and its window for streaks of victories to the features of the lobby.
 */
#include "Processors/Game/Lobby/Ladders/WorldMatch/TProcessorWorldMatch.h"
#include "Processors/Game/Lobby/Ladders/WorldMatch/TProcessorWorldMatchStreak.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureWorldMatch(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorWorldMatch>());
    features.Add(LobbyFeature<TProcessorWorldMatchStreak>());
}
