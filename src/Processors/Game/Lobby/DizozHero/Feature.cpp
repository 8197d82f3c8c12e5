#include "Processors/Game/Lobby/DizozHero/TProcessorDizozHero.h"
#include "Processors/Game/Lobby/GoodsPurchase/TProcessorGoodsPurchase.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeatureDizozHero(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorDizozHero>([](TProcessorDizozHero& plate, TProcessorLobby& lobby) {
        if (const auto purchase = lobby.Feature<TProcessorGoodsPurchase>())
            plate.OnBuyGoods = Bind<&TProcessorGoodsPurchase::UseMallBuy>(purchase.Get());
    }));
}
