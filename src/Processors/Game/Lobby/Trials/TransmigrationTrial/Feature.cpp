/*
 * Registers the window of the epic equipment trial among the lobby's features.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/Trials/TransmigrationTrial/TProcessorTransmigrationTrial.h"

void FeatureTransmigrationTrial(TFeatures& features) { features.Add(LobbyFeature<TProcessorTransmigrationTrial>()); }
