/*
 * Registers the mall and links it to its neighbours once they are made: it can have
 * TProcessorDizozHero updated, if the lobby has that feature, and can open the shop by name.
 */
#include "Processors/Game/Lobby/DizozHero/TProcessorDizozHero.h"
#include "Processors/Game/Lobby/Store/TPressorWindowNewMall.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeatureStore(TFeatures& features) {
    features.Add(LobbyFeature<TPressorWindowNewMall>([](TPressorWindowNewMall& mall, TProcessorLobby& lobby) {
        if (const auto legends = lobby.Feature<TProcessorDizozHero>())
            mall.OnUpdateDizozHeroUI = Bind<&TProcessorDizozHero::UpdateDizozHeroUI>(legends.Get());
        mall.GoToOpenShop = [&lobby] { lobby.OpenWindow(u"TProcessorWindowShop"_s); };
    }));
}
