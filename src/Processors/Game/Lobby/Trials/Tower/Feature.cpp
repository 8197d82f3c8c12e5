/*
 * Adds the tower's processor to the features of the lobby.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/Trials/Tower/TProcessorTower.h"

void FeatureTower(TFeatures& features) { features.Add(LobbyFeature<TProcessorTower>()); }
