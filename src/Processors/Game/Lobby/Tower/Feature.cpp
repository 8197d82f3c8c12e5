/*
 * Puts the tower processor on the list of lobby features.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/Tower/TProcessorTower.h"

void FeatureTower(TFeatures& features) { features.Add(LobbyFeature<TProcessorTower>()); }
