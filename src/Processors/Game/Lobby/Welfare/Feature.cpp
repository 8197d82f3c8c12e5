#include "Logics/Agent/TParametersNewCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Lobby/Welfare/TProcessorActivityData.h"
#include "Processors/Game/Lobby/Welfare/TProcessorDailySign.h"
#include "Processors/Game/Lobby/Welfare/TProcessorGiftBag.h"
#include "Processors/Game/Lobby/Welfare/TProcessorOffers.h"
#include "Processors/Game/Lobby/Welfare/TProcessorOnLineLiBao.h"
#include "Processors/Game/Lobby/Welfare/TProcessorWonderfulActivity.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"

namespace {
constexpr quint32 LEVEL_Micrologin = 30;
} // namespace

void FeatureWelfare(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorDailySign>());
    features.Add(LobbyFeature<TProcessorGiftBag>([](TProcessorGiftBag& gifts, TProcessorLobby& lobby) {
        if (const auto bars = lobby.Feature<TProcessorShortcuts>())
            gifts.OnQueryButton = [bars](quint32 type) -> DisplayNode* { // not the one that unfolds them
                using namespace CONST_SHORTCUTS;
                DisplayNode* button = bars->Button(POSITION_ActiveListSecondary, type);
                return button == bars->Button(POSITION_ActiveList, TYPE_ActiveList_ReceivePacks) ? nullptr : button;
            };
    }));
    features.Add(LobbyFeature<TProcessorWonderfulActivity>());
    features.Add(LobbyFeature<TProcessorRechargeCashback>());
    features.Add(LobbyFeature<TProcessorVipWelfare>());
    features.Add(LobbyFeature<TProcessorActivityData>([](TProcessorActivityData& data, TProcessorLobby& lobby) {
        if (const auto bars = lobby.Feature<TProcessorShortcuts>())
            data.OnOpenActivityListStatusNotification = Bind<&TProcessorShortcuts::UpdateShortcutsState>(bars.Get());
    }));
    features.Add(LobbyFeature<TProcessorOnLineLiBao>([](TProcessorOnLineLiBao& gifts, TProcessorLobby& lobby) {
        if (const auto bars = lobby.Feature<TProcessorShortcuts>())
            gifts.IconIsShow = [bars](bool shown) {
                bars->ShowAvatarIcon(CONST_SHORTCUTS::TYPE_AvatarIcon_OnLineGift, shown);
            };
    }));
    features.Add(LobbyFeature<TProcessorMicrologinLibao>([](TProcessorMicrologinLibao&, TProcessorLobby& lobby) {
        const auto bars = lobby.Feature<TProcessorShortcuts>();
        if (!bars || !SParametersNewCore->IsMicroLogin()) return;
        lobby.OnEnterScene += [bars](quint32 packet) {
            if (packet == CONST_NETWORK::PACKETID_SC_Enter_Town &&
                SLogicsCore->Character()->GetMainLevel() >= LEVEL_Micrologin)
                bars->ShowAvatarIcon(CONST_SHORTCUTS::TYPE_AvatarIcon_Micrologin, true);
        };
    }));
}
