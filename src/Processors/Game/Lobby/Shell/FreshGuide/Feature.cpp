/*
 * Registers the fresh guide as a lobby feature and, through PlaceArrows, gives it what it needs
 * from the lobby. The arrows are created on three mount points first; then the features, windows
 * and layers that they can point to are handed over as targets.
 */
#include "Processors/Game/Common/TProcessorMountPoint.h"
#include "Processors/Game/Lobby/City/MainScene/TProcessorMainScene.h"
#include "Processors/Game/Lobby/LobbyTables.h"
#include "Processors/Game/Lobby/Shell/FreshGuide/TProcessorFreshGuide.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

namespace {
// What its arrows lie on, and what they point to.
void PlaceArrows(TProcessorFreshGuide& guide, TProcessorLobby& lobby) {
    // The order counts: a step's RelationLayer is the index into this list, so 0 means
    // LAYER_FreshGuideNpc and 2 means LAYER_FreshGuideAllUp.
    guide.ConstructArrows({lobby.MountPoint(LAYER_FreshGuideNpc), lobby.MountPoint(LAYER_FreshGuideSearchWay),
                           lobby.MountPoint(LAYER_FreshGuideAllUp)});
    for (const QString& name : TProcessorFreshGuide::RelationClasses())
        if (const auto feature = lobby.FeatureByName(name)) guide.SetRelationModule(feature);
    guide.SetRelationModule(lobby.MountPoint(LAYER_FreshGuideAllUp));
    guide.SetRelationModule(lobby.Feature<TProcessorShortcuts>()->WindowQuest());
    if (const auto city = lobby.Feature<TProcessorMainScene>()) guide.SetRelationModule(city->LayerNpcDialog());
}
} // namespace

void FeatureFreshGuide(TFeatures& features) { features.Add(LobbyFeature<TProcessorFreshGuide>(PlaceArrows)); }
