#include "Processors/Game/Lobby/KillHeros/TProcessorKillHeros.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Resources/Constants/CONST_NETWORK.h"

void FeatureKillHeros(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorKillHeros>([](TProcessorKillHeros& trial, TProcessorLobby& lobby) {
        lobby.OnEnterScene += [&trial, &lobby](quint32 packet) {
            if (packet == CONST_NETWORK::PACKETID_SC_Enter_Hurdle && lobby.ActiveWindow() == &trial) trial.BattleBegins();
        };
    }));
}
