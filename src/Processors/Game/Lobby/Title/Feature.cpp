#include "Processors/Game/Lobby/Heros/TProcessorHeros.h"
#include "Processors/Game/Lobby/MainScene/TProcessorMainScene.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Lobby/Title/TProcessorTitle.h"

void FeatureTitle(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorTitle>([](TProcessorTitle& titles, TProcessorLobby& lobby) {
        const auto heros = lobby.Feature<TProcessorHeros>();
        const auto city = lobby.Feature<TProcessorMainScene>();
        titles.OnUpdateTitleInfo = [heros, city](quint32 title) {
            if (heros) heros->UpdateTitle(title);
            if (city) city->UpdateTitle(title);
        };
        titles.OnUpdateLittlePetInfo = [heros, city](quint32 pet) {
            if (heros) heros->UpdateLittlePet(pet);
            if (city) city->UpdateLittlePet(pet);
        };
    }));
}
