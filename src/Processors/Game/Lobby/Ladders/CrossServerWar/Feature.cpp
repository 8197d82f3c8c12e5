/*
 * Registers the war's plate and its companion windows as two separate lobby features, the plate
 * being added first.
 */
#include "Processors/Game/Lobby/Ladders/CrossServerWar/TProcessorCrossServerWar.h"
#include "Processors/Game/Lobby/Ladders/CrossServerWar/TProcessorCrossServerWarWindows.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureCrossServerWarScreens(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorCrossServerWar>());
    features.Add(LobbyFeature<TProcessorCrossServerWarWindows>());
}
