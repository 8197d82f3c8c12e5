/*
 * Adds the window of TProcessorKillHeros to the lobby's features.
 */
#include "Processors/Game/Lobby/KillHeros/TProcessorKillHeros.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureKillHeros(TFeatures& features) { features.Add(LobbyFeature<TProcessorKillHeros>()); }
