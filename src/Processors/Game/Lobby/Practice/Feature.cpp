#include "Processors/Game/Lobby/Backpack/TProcessorBackpack.h"
#include "Processors/Game/Lobby/Effects/TProcessorLobbyEffect.h"
#include "Processors/Game/Lobby/Heros/TProcessorHeros.h"
#include "Processors/Game/Lobby/MainScene/TProcessorMainScene.h"
#include "Processors/Game/Lobby/Practice/TProcessorNinJaPractice.h"
#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeaturePractice(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorNinJaPractice>([](TProcessorNinJaPractice& practice, TProcessorLobby& lobby) {
        if (const auto heros = lobby.Feature<TProcessorHeros>())
            practice.UpdateHeroPower = Bind<&TProcessorHeros::UpdateHeroBaseAttributeReq>(heros.Get());
        practice.OnEffectForSkill = [&lobby](TSkill* skill, const TEffectCoordinateParameters& way) {
            lobby.Effect().ImportAcquireInventory(skill, way);
        };
        if (const auto bars = lobby.Feature<TProcessorShortcuts>())
            practice.UpdateHeroProperty = Bind<&TProcessorShortcuts::UserUpdateCharBaseInfo>(bars.Get());
        if (const auto city = lobby.Feature<TProcessorMainScene>())
            practice.UpdateHeroView = Bind<&TProcessorMainScene::ChangeShape>(city.Get());
        if (const auto backpack = lobby.Feature<TProcessorBackpack>())
            backpack->OnUpdateInventories += Bind<&TProcessorNinJaPractice::UpdateInventories>(&practice);
    }));
}
