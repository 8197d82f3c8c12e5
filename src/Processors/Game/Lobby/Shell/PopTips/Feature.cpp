/*
 * Adds the panel of suggestions to the lobby's list of features.
 */
#include "Processors/Game/Lobby/Shell/PopTips/TProcessorPopTips.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeaturePopTips(TFeatures& features) { features.Add(LobbyFeature<TProcessorPopTips>()); }
