/*
 * Registers the Undertown window among the lobby's features.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/Trials/Undertown/TProcessorUndertown.h"

void FeatureUndertown(TFeatures& features) { features.Add(LobbyFeature<TProcessorUndertown>()); }
