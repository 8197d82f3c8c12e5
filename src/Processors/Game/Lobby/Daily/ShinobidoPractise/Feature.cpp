/*
 * Adds TProcessorShinobidoPractise to the given features as a lobby feature.
 */
#include "Processors/Game/Lobby/Daily/ShinobidoPractise/TProcessorShinobidoPractise.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureShinobidoPractise(TFeatures& features) { features.Add(LobbyFeature<TProcessorShinobidoPractise>()); }
