/*
 * Puts the window of the old mall among the lobby's features.
 */
#include "Processors/Game/Lobby/Shops/Mall/TProcessorMall.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureMall(TFeatures& features) { features.Add(LobbyFeature<TProcessorMall>()); }
