/*
 * Adds a lobby feature built from TProcessorSlave to the given list.
 */
#include "Processors/Game/Lobby/Slave/TProcessorSlave.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureSlave(TFeatures& features) { features.Add(LobbyFeature<TProcessorSlave>()); }
