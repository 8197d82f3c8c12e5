/*
 * Registers the main scene as a lobby feature, together with what fills the pool of moving roles
 * in the game's logic core.
 */
#include "Logics/Characters/TFriendDigests.h"
#include "Logics/MasterRoad/TMasterRoad.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/City/MainScene/TProcessorMainScene.h"
#include "Processors/Game/Lobby/Common/Scenes/Role/TPoolUIRoleCanMove.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureMainScene(TFeatures& features) {
    features.Add(Fills(&TLogicsCore::PoolUIRoleCanMove));
    features.Add(LobbyFeature<TProcessorMainScene>());
}
