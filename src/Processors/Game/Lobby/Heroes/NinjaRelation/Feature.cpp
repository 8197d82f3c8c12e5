/*
 * Puts the window of the bonds, TProcessorNinjaRelationship, among the features of the lobby.
 */
#include "Processors/Game/Lobby/Heroes/NinjaRelation/TProcessorNinjaRelationship.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureNinjaRelation(TFeatures& features) { features.Add(LobbyFeature<TProcessorNinjaRelationship>()); }
