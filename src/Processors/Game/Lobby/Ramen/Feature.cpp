#include "Processors/Game/Lobby/Ramen/TProcessorRamen.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Resources/Constants/CONST_NETWORK.h"

void FeatureRamen(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorRamen>([](TProcessorRamen& ramen, TProcessorLobby& lobby) {
        lobby.OnEnterScene += [&ramen](quint32 packet) {
            if (packet == CONST_NETWORK::PACKETID_SC_Enter_Town) ramen.InfoReq();
        };
    }));
}
