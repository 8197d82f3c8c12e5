#include "Processors/Game/Lobby/Heros/TProcessorHeros.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Lobby/Title/TProcessorTitle.h"

void FeatureTitle(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorTitle>([](TProcessorTitle& titles, TProcessorLobby& lobby) {
        const auto heros = lobby.Feature<TProcessorHeros>();
        titles.OnUpdateTitleInfo = Bind<&TProcessorHeros::UpdateTitle>(heros.Get());
        titles.OnUpdateLittlePetInfo = Bind<&TProcessorHeros::UpdateLittlePet>(heros.Get());
    }));
}
