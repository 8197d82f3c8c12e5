/*
 * Adds the world match window and its separate streak window to the lobby features it is handed.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/WorldMatch/TProcessorWorldMatch.h"
#include "Processors/Game/Lobby/WorldMatch/TProcessorWorldMatchStreak.h"

void FeatureWorldMatch(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorWorldMatch>());
    features.Add(LobbyFeature<TProcessorWorldMatchStreak>());
}
