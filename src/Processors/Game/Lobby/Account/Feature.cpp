#include "Processors/Game/Lobby/Account/TProcessorAccount.h"
#include "Processors/Game/Lobby/Inspector/TProcessorInspector.h"
#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Lobby/Unlock/TProcessorUnlock.h"

void FeatureAccount(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorAccount>([](TProcessorAccount& account, TProcessorLobby& lobby) {
        account.OnLoadFollowUp = [&lobby] {
            lobby.ProcessorOnLoadFollowUp();
            lobby.ProcessorOnCloseSocketLoading();
            if (const auto inspector = lobby.Feature<TProcessorInspector>()) {
                inspector->Load();
                inspector->UpdataServerTime();
                inspector->UpdateCharacterCheckAntiAddiction();
            }
            if (const auto bars = lobby.Feature<TProcessorShortcuts>()) bars->UserUpdateCharBaseInfo();
            if (const auto unlock = lobby.Feature<TProcessorUnlock>()) unlock->CheckUnlockShortcutsState();
        };
    }));
}
