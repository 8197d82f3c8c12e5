#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/GoodsPurchase/TProcessorGoodsPurchase.h"
#include "Processors/Game/Lobby/Mall/TProcessorMall.h"
#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

namespace {
constexpr quint32 ITEM_MilitaryOrders = 14100006;

void TieTogether(TProcessorGoodsPurchase& purchase, TProcessorLobby& lobby) {
    purchase.OnOpenVIP = [&lobby] { lobby.OpenWindow(u"TProcessorVIP"_s); };
    if (const auto bars = lobby.Feature<TProcessorShortcuts>())
        bars->OnMilitaryOrders = [&purchase] { purchase.UseMallBuy(ITEM_MilitaryOrders, 1); };
    const auto mall = lobby.Feature<TProcessorMall>();
    if (!mall) return;
    purchase.MallOnBuy = Bind<&TProcessorMall::ProcessorMallOnBuy>(mall.Get());
    mall->OnItemOnClick = Bind<&TProcessorGoodsPurchase::UpdateData>(&purchase);
    mall->OnBuyResult = [&purchase](quint32 result) {
        purchase.ShowEffectText(result);
        if (result == 0) SLobbyNews->Money.Tell();
    };
}
} // namespace

void FeatureGoodsPurchase(TFeatures& features) { features.Add(LobbyFeature<TProcessorGoodsPurchase>(TieTogether)); }
