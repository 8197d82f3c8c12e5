/*
 * Puts TProcessorNijiaStar into the feature list, with no wiring to others.
 */
#include "Processors/Game/Lobby/NijiaStar/TProcessorNijiaStar.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureNijiaStar(TFeatures& features) { features.Add(LobbyFeature<TProcessorNijiaStar>()); }
