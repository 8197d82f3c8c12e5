/*
 * Adds TProcessorSevenKing, wrapped as a lobby feature, to the given feature list.
 */
#include "Processors/Game/Lobby/SevenKing/TProcessorSevenKing.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureSevenKing(TFeatures& features) { features.Add(LobbyFeature<TProcessorSevenKing>()); }
