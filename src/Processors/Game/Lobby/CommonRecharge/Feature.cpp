/*
 * Adds TProcessorCommonRecharge to the lobby features it is handed.
 */
#include "Processors/Game/Lobby/CommonRecharge/TProcessorCommonRecharge.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureCommonRecharge(TFeatures& features) { features.Add(LobbyFeature<TProcessorCommonRecharge>()); }
