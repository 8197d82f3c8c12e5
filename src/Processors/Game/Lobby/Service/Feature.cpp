#include "Processors/Game/Lobby/Service/TProcessorAccountSafe.h"
#include "Processors/Game/Lobby/Service/TProcessorAutoHangUp.h"
#include "Processors/Game/Lobby/Service/TProcessorBindEmail.h"
#include "Processors/Game/Lobby/Service/TProcessorBugCommit.h"
#include "Processors/Game/Lobby/Service/TProcessorBugList.h"
#include "Processors/Game/Lobby/Service/TProcessorInviteCode.h"
#include "Processors/Game/Lobby/Service/TProcessorMarloSiMiDa.h"
#include "Processors/Game/Lobby/Service/TProcessorUpdateList.h"
#include "Processors/Game/Lobby/TEventFeature.h"
#include "Resources/Constants/CONST_NETWORK.h"

void FeatureService(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorInviteCode>());
    features.Add(LobbyFeature<TProcessorBugList>());
    features.Add(LobbyFeature<TProcessorBugCommit>());
    features.Add(LobbyFeature<TProcessorUpdateList>());
    features.Add(LobbyFeature<TProcessorAutoHangUp>());
    features.Add(LobbyFeature<TProcessorAccountTransfer>());
    features.Add(LobbyFeature<TProcessorAccountSafe>([](TProcessorAccountSafe& safe, TProcessorLobby& lobby) {
        safe.OnLickProcessorAccountTransfer = [&lobby] { lobby.OpenWindow(u"TProcessorAccountTransfer"_s); };
    }));
    features.Add(EventFeature<TProcessorBindEmail>());
    features.Add(LobbyFeature<TProcessorMarloSiMiDa>([](TProcessorMarloSiMiDa& marlo, TProcessorLobby& lobby) {
        marlo.OpenThisPanelFunction = [&lobby, &marlo] { lobby.ProcessorWindowsSwitch(&marlo); };
        lobby.OnEnterScene += [&marlo](quint32 packet) {
            if (packet == CONST_NETWORK::PACKETID_SC_Enter_Town) marlo.EnterTown();
        };
    }));
}
