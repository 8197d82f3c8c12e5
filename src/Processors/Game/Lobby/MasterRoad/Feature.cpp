#include "Processors/Game/Lobby/MasterRoad/TProcessorMasterRoad.h"
#include "Processors/Game/Lobby/MasterRoad/TProcessorMasterRoadOld.h"
#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeatureMasterRoadPlate(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorMasterRoad>([](TProcessorMasterRoad& road, TProcessorLobby& lobby) {
        if (const auto bars = lobby.Feature<TProcessorShortcuts>())
            road.OnUpdateCharInfo = Bind<&TProcessorShortcuts::UserUpdateCharBaseInfo>(bars.Get());
    }));
    features.Add(LobbyFeature<TProcessorMasterRoadOld>());
}
