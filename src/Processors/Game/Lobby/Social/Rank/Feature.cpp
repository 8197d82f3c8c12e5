/*
 * Registers TProcessorRank as a feature of the lobby, with no wiring of its own.
 */
#include "Processors/Game/Lobby/Social/Rank/TProcessorRank.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureRank(TFeatures& features) { features.Add(LobbyFeature<TProcessorRank>()); }
