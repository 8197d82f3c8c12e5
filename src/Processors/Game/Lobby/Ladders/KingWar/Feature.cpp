/*
 * Adds the processor of the king war to the lobby's features.
 */
#include "Processors/Game/Lobby/Ladders/KingWar/TProcessorKingWar.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureKingWar(TFeatures& features) { features.Add(LobbyFeature<TProcessorKingWar>()); }
