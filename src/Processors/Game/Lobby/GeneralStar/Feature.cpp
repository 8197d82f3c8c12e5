/*
 * Registers TProcessorGeneralStar as a lobby feature without any further wiring.
 */
#include "Processors/Game/Lobby/GeneralStar/TProcessorGeneralStar.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureGeneralStar(TFeatures& features) { features.Add(LobbyFeature<TProcessorGeneralStar>()); }
