/*
 * Adds TProcessorMasterRoad and TProcessorMasterRoadOld as two separate lobby features, so each
 * can be opened by itself.
 */
#include "Processors/Game/Lobby/MasterRoad/TProcessorMasterRoad.h"
#include "Processors/Game/Lobby/MasterRoad/TProcessorMasterRoadOld.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureMasterRoadPlate(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorMasterRoad>());
    features.Add(LobbyFeature<TProcessorMasterRoadOld>());
}
