/*
 * Adds the window of the daily trial to the lobby's features.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/Trials/KillHeros/TProcessorKillHeros.h"

void FeatureKillHeros(TFeatures& features) { features.Add(LobbyFeature<TProcessorKillHeros>()); }
