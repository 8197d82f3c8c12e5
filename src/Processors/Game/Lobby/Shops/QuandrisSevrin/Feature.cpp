/*
 * Adds the window to the lobby's features in one call.
 */
#include "Processors/Game/Lobby/Shops/QuandrisSevrin/TProcessorQuandrisSevrin.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureQuandrisSevrinWindow(TFeatures& features) { features.Add(LobbyFeature<TProcessorQuandrisSevrin>()); }
