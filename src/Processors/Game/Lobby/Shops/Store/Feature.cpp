/*
 * Registers the mall window as a lobby feature through FeatureStore.
 */
#include "Processors/Game/Lobby/Shops/Store/TPressorWindowNewMall.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureStore(TFeatures& features) { features.Add(LobbyFeature<TPressorWindowNewMall>()); }
