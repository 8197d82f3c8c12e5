/*
 * Adds the window for the dice game to the lobby's features.
 */
#include "Processors/Game/Lobby/Events/Dice/TProcessorDice.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureDice(TFeatures& features) { features.Add(LobbyFeature<TProcessorDice>()); }
