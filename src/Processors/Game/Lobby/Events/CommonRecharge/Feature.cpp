/*
 * Adds the window for the recharge event to the lobby's features.
 */
#include "Processors/Game/Lobby/Events/CommonRecharge/TProcessorCommonRecharge.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureCommonRecharge(TFeatures& features) { features.Add(LobbyFeature<TProcessorCommonRecharge>()); }
