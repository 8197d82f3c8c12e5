/*
 * Adds the summon battle to the given features as a lobby feature.
 */
#include "Processors/Game/Lobby/Ladders/SummonBattle/TProcessorSummonBattle.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureSummonBattle(TFeatures& features) { features.Add(LobbyFeature<TProcessorSummonBattle>()); }
