/*
 * Registers both master road processors, the road and the window that leads to it, as lobby
 * features.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/Trials/MasterRoad/TProcessorMasterRoad.h"
#include "Processors/Game/Lobby/Trials/MasterRoad/TProcessorMasterRoadOld.h"

void FeatureMasterRoadPlate(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorMasterRoad>());
    features.Add(LobbyFeature<TProcessorMasterRoadOld>());
}
