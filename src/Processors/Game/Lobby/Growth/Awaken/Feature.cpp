/*
 * Registers TProcessorWindowManAwaken as a lobby feature without any further wiring.
 */
#include "Processors/Game/Lobby/Growth/Awaken/TProcessorWindowManAwaken.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureAwaken(TFeatures& features) { features.Add(LobbyFeature<TProcessorWindowManAwaken>()); }
