/*
 * Adds the plate of the relics to the features of the lobby.
 */
#include "Processors/Game/Lobby/Growth/BloodFete/TProcessorWindowBloodFeteMainManageClass.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureBloodFetePlate(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorWindowBloodFeteMainManageClass>());
}
