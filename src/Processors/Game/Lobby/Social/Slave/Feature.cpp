/*
 * Registers TProcessorSlave as a feature of the lobby, with no wiring of its own.
 */
#include "Processors/Game/Lobby/Social/Slave/TProcessorSlave.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureSlave(TFeatures& features) { features.Add(LobbyFeature<TProcessorSlave>()); }
