/*
 * Adds the star map window to the lobby's list of features.
 */
#include "Processors/Game/Lobby/Growth/GeneralStar/TProcessorGeneralStar.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureGeneralStar(TFeatures& features) { features.Add(LobbyFeature<TProcessorGeneralStar>()); }
