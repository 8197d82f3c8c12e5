/*
 * Adds the group battle and its room to the lobby's features. The battle reports entering a room
 * and returning to the hall to the lobby, and the room follows the battle, which is therefore
 * added first.
 */
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/GroupBattle/TProcessorGroupBattle.h"
#include "Processors/Game/Lobby/GroupBattle/TProcessorGroupBattleRoomUI.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeatureGroupBattle(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorGroupBattle>([](TProcessorGroupBattle& league, TProcessorLobby& lobby) {
        league.OnEnterPlayerRoom.Hear<&TProcessorLobby::ProcessorOnEnterPlayerRoom>(&lobby);
        league.OnReturnHall.Hear<&TProcessorLobby::ProcessorReturnHall>(&lobby);
        // Asking this also clears IsInBattle, so it is no plain query. It says yes only when both
        // PVETimes and the room's number are not 0.
        lobby.InGroupRoom = [] {
            TGroupBattleData& data = *SLogicsCore->GroupBattleData();
            data.IsInBattle = false;
            return data.PVETimes != 0 && data.RoomDetailInfo.RoomID != 0;
        };
    }));
    features.Add(
        LobbyFeature<TProcessorGroupBattleRoomUI>([](TProcessorGroupBattleRoomUI& room, TProcessorLobby& lobby) {
            room.Follow(*lobby.Feature<TProcessorGroupBattle>());
            room.OnReturnMainScene = [&lobby] { lobby.ProcessorOnReturnNijiaBattle(); };
        }));
}
