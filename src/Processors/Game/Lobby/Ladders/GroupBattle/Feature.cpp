/*
 * Adds the league's two processors to the lobby's features: the hall first, then the room.
 */
#include "Processors/Game/Lobby/Ladders/GroupBattle/TProcessorGroupBattle.h"
#include "Processors/Game/Lobby/Ladders/GroupBattle/TProcessorGroupBattleRoomUI.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureGroupBattle(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorGroupBattle>());
    features.Add(LobbyFeature<TProcessorGroupBattleRoomUI>());
}
