/*
 * Makes the star plate available to the lobby as a feature.
 */
#include "Processors/Game/Lobby/Growth/NijiaStar/TProcessorNijiaStar.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureNijiaStar(TFeatures& features) { features.Add(LobbyFeature<TProcessorNijiaStar>()); }
