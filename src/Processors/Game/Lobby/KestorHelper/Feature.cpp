/*
 * Adds the helper to the lobby's features and ties the two together: the helper can open the
 * recharge window, and the lobby's scene changes reach the helper.
 */
#include "Processors/Game/Lobby/KestorHelper/TProcessorKestorHelper.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Resources/Constants/CONST_NETWORK.h"

void FeatureKestorHelper(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorKestorHelper>([](TProcessorKestorHelper& helper, TProcessorLobby& lobby) {
        helper.OnFirstRecharge = [&lobby] { lobby.OpenWindow(u"TProcessorFirstRecharge"_s); };
        lobby.OnEnterScene += [&helper, asked = false](quint32 packet) mutable {
            // The packet is tested first, so that another scene does not use up the single time.
            if (packet != CONST_NETWORK::PACKETID_SC_Enter_Town || std::exchange(asked, true)) return;
            helper.LevelUpOpenIconEffect();
        };
    }));
}
