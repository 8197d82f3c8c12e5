#include "Processors/Game/Lobby/Recharge/TProcessorFirstRecharge.h"
#include "Processors/Game/Lobby/Recharge/TProcessorRecharge.h"
#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Lobby/Welfare/TProcessorWonderfulActivity.h"

void FeatureRecharge(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorFirstRecharge>([](TProcessorFirstRecharge& gifts, TProcessorLobby& lobby) {
        if (const auto bars = lobby.Feature<TProcessorShortcuts>())
            gifts.OnFirstRechargeSpecial = Bind<&TProcessorShortcuts::ShowSpecialNotification>(bars.Get());
    }));
    features.Add(LobbyFeature<TProcessorRecharge>([](TProcessorRecharge& gifts, TProcessorLobby& lobby) {
        gifts.OnGotoRamen = [&lobby] { lobby.OpenWindow(u"TProcessorRamen"_s); };
        if (const auto bars = lobby.Feature<TProcessorShortcuts>())
            gifts.OnBuyActionTimes = [bars] { bars->OnMilitaryOrders(); };
        if (const auto activities = lobby.Feature<TProcessorWonderfulActivity>())
            activities->NotifyFNotifyPayRank = Bind<&TProcessorRecharge::SendRankData>(&gifts);
    }));
}
