/*
 * Adds the window of the Jorvane gates to the lobby's features.
 */
#include "Processors/Game/Lobby/Growth/Jorvane/TProcessorWindowManJorvane.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureJorvane(TFeatures& features) { features.Add(LobbyFeature<TProcessorWindowManJorvane>()); }
