#include "Logics/Prerogative/TPlatformPrerogative.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Privileges/TProcessorOstrelMM.h"
#include "Processors/Game/Lobby/Privileges/TProcessorPrerogative.h"
#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"

using namespace CONST_SHORTCUTS;

void FeaturePrivileges(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorOstrelMM>([](TProcessorOstrelMM& partner, TProcessorLobby& lobby) {
        if (const auto bars = lobby.Feature<TProcessorShortcuts>())
            partner.setFOstrelMeimeiMcState = [bars](bool on) {
                bars->ShowAvatarIcon(TYPE_AvatarIcon_OstrelMeimei, on);
            };
    }));
    features.Add(LobbyFeature<TProcessorPrerogative>([](TProcessorPrerogative& privileges, TProcessorLobby& lobby) {
        const auto bars = lobby.Feature<TProcessorShortcuts>();
        if (!bars) return;
        bars->ShowAvatarIcon(TYPE_AvatarIcon_Welfare, false); // until the server has said what there is
        privileges.ShowFlatformIconEffect = [bars](bool waits) {
            bars->ShowAvatarIcon(TYPE_AvatarIcon_Welfare, SLogicsCore->PlatformPrerogative()->IsOpen);
            bars->ShowEffectNotification(POSITION_AvatarIcons, TYPE_AvatarIcon_Welfare, waits);
        };
    }));
}
