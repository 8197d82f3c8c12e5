/*
 * Registers the jade window's processor among the features of the lobby.
 */
#include "Processors/Game/Lobby/Items/Jade/TProcessorJade.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureJade(TFeatures& features) { features.Add(LobbyFeature<TProcessorJade>()); }
