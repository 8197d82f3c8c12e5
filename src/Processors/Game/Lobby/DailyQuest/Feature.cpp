/*
 * Adds TProcessorDailyQuest as a lobby feature and hooks it to the lobby, so that entering a town
 * calls InfoReq; other scenes are ignored.
 */
#include "Processors/Game/Lobby/DailyQuest/TProcessorDailyQuest.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Resources/Constants/CONST_NETWORK.h"

void FeatureDailyQuest(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorDailyQuest>([](TProcessorDailyQuest& tasks, TProcessorLobby& lobby) {
        lobby.OnEnterScene += [&tasks](quint32 packet) {
            if (packet == CONST_NETWORK::PACKETID_SC_Enter_Town) tasks.InfoReq();
        };
    }));
}
