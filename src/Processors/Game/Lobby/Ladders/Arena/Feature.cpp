/*
 * Adds the arena, TProcessorArena, to the lobby's features.
 */
#include "Processors/Game/Lobby/Ladders/Arena/TProcessorArena.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureArenaPlate(TFeatures& features) { features.Add(LobbyFeature<TProcessorArena>()); }
