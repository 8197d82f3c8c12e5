/*
 * Adds the marriage ranking window to the lobby's features.
 */
#include "Processors/Game/Lobby/Social/MarryRank/TProcessorMarryRank.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureMarryRank(TFeatures& features) { features.Add(LobbyFeature<TProcessorMarryRank>()); }
