/*
 * Adds the blood fete plate to the lobby and lets its UpdateOtheroPanel call the inspector;
 * without an inspector in the lobby the hook stays unset.
 */
#include "Processors/Game/Lobby/BloodFete/TProcessorWindowBloodFeteMainManageClass.h"
#include "Processors/Game/Lobby/Inspector/TProcessorInspector.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeatureBloodFetePlate(TFeatures& features) {
    using TPlate = TProcessorWindowBloodFeteMainManageClass;
    features.Add(LobbyFeature<TPlate>([](TPlate& plate, TProcessorLobby& lobby) {
        if (const auto inspector = lobby.Feature<TProcessorInspector>())
            plate.UpdateOtheroPanel = Bind<&TProcessorInspector::UpdateOtheroPanel>(inspector.Get());
    }));
}
