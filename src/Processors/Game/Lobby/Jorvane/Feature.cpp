/*
 * Adds the window of TProcessorWindowManJorvane to the lobby's features.
 */
#include "Processors/Game/Lobby/Jorvane/TProcessorWindowManJorvane.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureJorvane(TFeatures& features) { features.Add(LobbyFeature<TProcessorWindowManJorvane>()); }
