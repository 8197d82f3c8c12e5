/*
 * Adds the window of the guild contests to the lobby's features.
 */
#include "Processors/Game/Lobby/Guild/SystemActivity/TProcessorSystemActivity.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureSystemActivity(TFeatures& features) { features.Add(LobbyFeature<TProcessorSystemActivity>()); }
