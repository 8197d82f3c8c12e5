/*
 * Adds nine service windows to the lobby's feature list, among them those for invite codes, bug
 * reports, update notes and the player's account. Each is wrapped by LobbyFeature in the same way,
 * so a further window needs its header and one more line here.
 */
#include "Processors/Game/Lobby/Service/TProcessorAccountSafe.h"
#include "Processors/Game/Lobby/Service/TProcessorAutoHangUp.h"
#include "Processors/Game/Lobby/Service/TProcessorBindEmail.h"
#include "Processors/Game/Lobby/Service/TProcessorBugCommit.h"
#include "Processors/Game/Lobby/Service/TProcessorBugList.h"
#include "Processors/Game/Lobby/Service/TProcessorInviteCode.h"
#include "Processors/Game/Lobby/Service/TProcessorMarloSiMiDa.h"
#include "Processors/Game/Lobby/Service/TProcessorUpdateList.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureService(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorInviteCode>());
    features.Add(LobbyFeature<TProcessorBugList>());
    features.Add(LobbyFeature<TProcessorBugCommit>());
    features.Add(LobbyFeature<TProcessorUpdateList>());
    features.Add(LobbyFeature<TProcessorAutoHangUp>());
    // This class has no header of its own; it is declared in TProcessorAccountSafe.h.
    features.Add(LobbyFeature<TProcessorAccountTransfer>());
    features.Add(LobbyFeature<TProcessorAccountSafe>());
    features.Add(LobbyFeature<TProcessorBindEmail>());
    features.Add(LobbyFeature<TProcessorMarloSiMiDa>());
}
