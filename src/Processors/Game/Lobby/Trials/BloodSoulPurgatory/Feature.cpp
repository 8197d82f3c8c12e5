/*
 * Adds the blood soul purgatory's main window to the features of the lobby.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/Trials/BloodSoulPurgatory/TProcessorWindowBloodSoulPurgatoryMain.h"

void FeatureBloodSoulPurgatory(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorWindowBloodSoulPurgatoryMain>());
}
