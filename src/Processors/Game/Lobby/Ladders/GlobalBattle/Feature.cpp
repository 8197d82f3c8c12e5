/*
 * Adds the global battle's processor to the lobby's list of features.
 */
#include "Processors/Game/Lobby/Ladders/GlobalBattle/TProcessorGlobalBattle.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureGlobalBattle(TFeatures& features) { features.Add(LobbyFeature<TProcessorGlobalBattle>()); }
