#include "Processors/Game/Lobby/Heros/TProcessorHeros.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Lobby/Tavern/TProcessorTavern.h"

void FeatureTavern(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorTavern>([](TProcessorTavern& tavern, TProcessorLobby& lobby) {
        tavern.OnUpdateHerosBaseAttributeReq =
            Bind<&TProcessorHeros::UpdateHeroBaseAttributeReq>(lobby.Feature<TProcessorHeros>().Get());
    }));
}
