/*
 * Puts the account and service windows of the lobby into the feature list, one entry for a class.
 * TProcessorAccountTransfer comes in with TProcessorAccountSafe.h, which declares both classes.
 * Some of the windows open one another by type: the bug list leads to TProcessorBugCommit, and the
 * account's safe and transfer windows lead to each other.
 */
#include "Processors/Game/Lobby/Account/Service/TProcessorAccountSafe.h"
#include "Processors/Game/Lobby/Account/Service/TProcessorAutoHangUp.h"
#include "Processors/Game/Lobby/Account/Service/TProcessorBindEmail.h"
#include "Processors/Game/Lobby/Account/Service/TProcessorBugCommit.h"
#include "Processors/Game/Lobby/Account/Service/TProcessorBugList.h"
#include "Processors/Game/Lobby/Account/Service/TProcessorInviteCode.h"
#include "Processors/Game/Lobby/Account/Service/TProcessorMarloSiMiDa.h"
#include "Processors/Game/Lobby/Account/Service/TProcessorUpdateList.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureService(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorInviteCode>());
    features.Add(LobbyFeature<TProcessorBugList>());
    features.Add(LobbyFeature<TProcessorBugCommit>());
    features.Add(LobbyFeature<TProcessorUpdateList>());
    features.Add(LobbyFeature<TProcessorAutoHangUp>());
    features.Add(LobbyFeature<TProcessorAccountTransfer>());
    features.Add(LobbyFeature<TProcessorAccountSafe>());
    features.Add(LobbyFeature<TProcessorBindEmail>());
    features.Add(LobbyFeature<TProcessorMarloSiMiDa>());
}
