/*
 * Registers TProcessorIllustrated as a lobby feature.
 */
#include "Processors/Game/Lobby/Heroes/Illustrated/TProcessorIllustrated.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureIllustrated(TFeatures& features) { features.Add(LobbyFeature<TProcessorIllustrated>()); }
