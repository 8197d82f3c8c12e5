/*
 * Adds TProcessorDice to the given features as a lobby feature.
 */
#include "Processors/Game/Lobby/Dice/TProcessorDice.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureDice(TFeatures& features) { features.Add(LobbyFeature<TProcessorDice>()); }
