#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Account/TProcessorAccount.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Lobby/TopTeam/TProcessorPlateTopTeamRoomUI.h"
#include "Processors/Game/Lobby/TopTeam/TProcessorTopTeam.h"

void FeatureTopTeam(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorTopTeam>([](TProcessorTopTeam& teams, TProcessorLobby& lobby) {
        teams.OnEnterPlayerRoom.Hear<&TProcessorLobby::ProcessorOnEnterTopTeamRoom>(&lobby);
        teams.OnExitRoom.Hear<&TProcessorLobby::ProcessorOnExitRoom>(&lobby);
        teams.OnCloseBattleRoomUI.Hear<&TProcessorLobby::ProcessorOnReturnMainScene>(&lobby);
        teams.OnInitBattle = [&lobby] { lobby.ProcessorLobbyOnInitBattle(true, 1); };
        lobby.InTopTeamRoom = [&teams] {
            TTopTeamData& data = *SLogicsCore->TopTeamData();
            data.IsInBattle = false;
            const quint32 room = data.TopTeamRoomDetailInfo.RoomID;
            if (data.RestPlayCount == 0 || room == 0) return false;
            teams.RequestRoomData(room);
            return true;
        };
        if (const auto account = lobby.Feature<TProcessorAccount>())
            account->OnInitPvpMallInfo = Bind<&TProcessorTopTeam::InitPvpMallInfo>(&teams);
    }));
    features.Add(
        LobbyFeature<TProcessorPlateTopTeamRoomUI>([](TProcessorPlateTopTeamRoomUI& room, TProcessorLobby& lobby) {
            room.Follow(*lobby.Feature<TProcessorTopTeam>());
            room.OnReturnMainScene = [&lobby] { lobby.ProcessorOnExitRoom(); };
        }));
}
