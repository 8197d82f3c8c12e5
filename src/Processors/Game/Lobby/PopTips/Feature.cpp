/*
 * Puts TProcessorPopTips into the feature list; other features look it up there.
 */
#include "Processors/Game/Lobby/PopTips/TProcessorPopTips.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeaturePopTips(TFeatures& features) { features.Add(LobbyFeature<TProcessorPopTips>()); }
