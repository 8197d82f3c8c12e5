/*
 * Adds TProcessorRamen, wrapped as a lobby feature, to the given feature list.
 */
#include "Processors/Game/Lobby/Ramen/TProcessorRamen.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureRamen(TFeatures& features) { features.Add(LobbyFeature<TProcessorRamen>()); }
