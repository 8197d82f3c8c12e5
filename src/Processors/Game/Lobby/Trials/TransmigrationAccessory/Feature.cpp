/*
 * Adds the accessory trial's window to the features of the lobby.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/Trials/TransmigrationAccessory/TProcessorTransmigrationAccessory.h"

void FeatureTransmigrationAccessory(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorTransmigrationAccessory>());
}
