/*
 * Adds the lobby feature built on TProcessorMall to the feature list.
 */
#include "Processors/Game/Lobby/Mall/TProcessorMall.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureMall(TFeatures& features) { features.Add(LobbyFeature<TProcessorMall>()); }
