/*
 * Makes the window of the player's heroes known to the lobby.
 */
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorHeros.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureHeros(TFeatures& features) { features.Add(LobbyFeature<TProcessorHeros>()); }
