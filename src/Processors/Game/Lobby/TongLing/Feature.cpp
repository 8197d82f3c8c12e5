#include "Processors/Game/Lobby/Heros/TProcessorHeros.h"
#include "Processors/Game/Lobby/Inspector/TProcessorInspector.h"
#include "Processors/Game/Lobby/MainScene/TProcessorMainScene.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Lobby/TongLing/TPressorWindowTongLing.h"

void FeatureTongLing(TFeatures& features) {
    features.Add(LobbyFeature<TPressorWindowTongLing>([](TPressorWindowTongLing& beasts, TProcessorLobby& lobby) {
        beasts.UpdateLittlePetInfo = [heros = lobby.Feature<TProcessorHeros>(),
                                      city = lobby.Feature<TProcessorMainScene>()](quint32 pet) {
            if (heros) heros->UpdateLittlePet(pet);
            if (city) city->UpdateLittlePet(pet);
        };
        if (const auto inspector = lobby.Feature<TProcessorInspector>())
            beasts.UpdataWindowHeroInfor = Bind<&TProcessorInspector::UpdataWindowHeroInfor>(inspector.Get());
        beasts.UpdateHeroPower = [heros = lobby.Feature<TProcessorHeros>()] {
            if (heros) heros->UpdateHerosBaseAttributeReq();
        };
    }));
}
