/*
 * Adds the marriage window, TProcessorMarried, to the lobby's features.
 */
#include "Processors/Game/Lobby/Social/Married/TProcessorMarried.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureMarried(TFeatures& features) { features.Add(LobbyFeature<TProcessorMarried>()); }
