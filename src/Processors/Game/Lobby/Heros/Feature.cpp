#include "Processors/Game/Lobby/Heros/TProcessorHeros.h"
#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeatureHeros(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorHeros>([](TProcessorHeros& heros, TProcessorLobby& lobby) {
        heros.OnUserUpdateBaseInfo = [&heros, bars = lobby.Feature<TProcessorShortcuts>()] {
            if (bars) bars->UserUpdateCharBaseInfo();
            heros.UserUpdateCharBaseInfo();
        };
    }));
}
