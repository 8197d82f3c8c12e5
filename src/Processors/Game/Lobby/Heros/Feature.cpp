/*
 * Adds the heroes' processor to the lobby's features and has it refresh its inventory whenever the
 * backpack reports a change; in a lobby without a backpack that link is left out.
 */
#include "Processors/Game/Lobby/Backpack/TProcessorBackpack.h"
#include "Processors/Game/Lobby/Heros/TProcessorHeros.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeatureHeros(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorHeros>([](TProcessorHeros& heros, TProcessorLobby& lobby) {
        if (const auto backpack = lobby.Feature<TProcessorBackpack>())
            backpack->OnUpdateInventories += Bind<&TProcessorHeros::UpdateCharacterInventory>(&heros);
    }));
}
