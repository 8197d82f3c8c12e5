#include "Processors/Game/Lobby/Account/TProcessorAccount.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeatureAccount(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorAccount>([](TProcessorAccount& account, TProcessorLobby& lobby) {
        account.OnLoadFollowUp = [&lobby] {
            lobby.ProcessorOnLoadFollowUp();
            lobby.ProcessorOnCloseSocketLoading();
        };
    }));
}
