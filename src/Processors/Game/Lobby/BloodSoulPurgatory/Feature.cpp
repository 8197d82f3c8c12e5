/*
 * Adds TProcessorWindowBloodSoulPurgatoryMain to the features as it is, with no hooks to connect.
 */
#include "Processors/Game/Lobby/BloodSoulPurgatory/TProcessorWindowBloodSoulPurgatoryMain.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureBloodSoulPurgatory(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorWindowBloodSoulPurgatoryMain>());
}
