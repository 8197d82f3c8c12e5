#include "Foundation/Network/TNetworkCore.h"
#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Lobby/Welfare/TProcessorActivityData.h"
#include "Processors/Game/Lobby/Welfare/TProcessorDailySign.h"
#include "Processors/Game/Lobby/Welfare/TProcessorGiftBag.h"
#include "Processors/Game/Lobby/Welfare/TProcessorOffers.h"
#include "Processors/Game/Lobby/Welfare/TProcessorOnLineLiBao.h"
#include "Processors/Game/Lobby/Welfare/TProcessorWonderfulActivity.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"

void FeatureWelfare(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorDailySign>());
    features.Add(LobbyFeature<TProcessorGiftBag>());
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
}
