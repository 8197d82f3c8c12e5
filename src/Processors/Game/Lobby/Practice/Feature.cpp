/*
 * Registers the practice window and ties it to its neighbours: skill effects go to the lobby, a
 * changed look to the city, and the backpack reports its updates back.
 */
#include "Processors/Game/Lobby/Backpack/TProcessorBackpack.h"
#include "Processors/Game/Lobby/Effects/TProcessorLobbyEffect.h"
#include "Processors/Game/Lobby/MainScene/TProcessorMainScene.h"
#include "Processors/Game/Lobby/Practice/TProcessorNinJaPractice.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeaturePractice(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorNinJaPractice>([](TProcessorNinJaPractice& practice, TProcessorLobby& lobby) {
        practice.OnEffectForSkill = [&lobby](TSkill* skill, const TEffectCoordinateParameters& way) {
            lobby.Effect().ImportAcquireInventory(skill, way);
        };
        if (const auto city = lobby.Feature<TProcessorMainScene>())
            practice.UpdateHeroView = Bind<&TProcessorMainScene::ChangeShape>(city.Get());
        // Added with += and not assigned, so that other listeners of the backpack keep hearing of
        // its updates.
        if (const auto backpack = lobby.Feature<TProcessorBackpack>())
            backpack->OnUpdateInventories += Bind<&TProcessorNinJaPractice::UpdateInventories>(&practice);
    }));
}
