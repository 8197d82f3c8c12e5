/*
 * Adds the window of TProcessorKingWar to the lobby's features.
 */
#include "Processors/Game/Lobby/KingWar/TProcessorKingWar.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureKingWar(TFeatures& features) { features.Add(LobbyFeature<TProcessorKingWar>()); }
