/*
 * Adds TProcessorSevenKing to the lobby's features when FeatureSevenKing is called.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/Trials/SevenKing/TProcessorSevenKing.h"

void FeatureSevenKing(TFeatures& features) { features.Add(LobbyFeature<TProcessorSevenKing>()); }
