/*
 * Adds the undertown window to the features of the lobby.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/Undertown/TProcessorUndertown.h"

void FeatureUndertown(TFeatures& features) { features.Add(LobbyFeature<TProcessorUndertown>()); }
