/*
 * Registers TProcessorGlobalBattle as a lobby feature without any further wiring.
 */
#include "Processors/Game/Lobby/GlobalBattle/TProcessorGlobalBattle.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureGlobalBattle(TFeatures& features) { features.Add(LobbyFeature<TProcessorGlobalBattle>()); }
