#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Lobby/WorldMatch/TProcessorWorldMatch.h"
#include "Processors/Game/Lobby/WorldMatch/TProcessorWorldMatchStreak.h"

void FeatureWorldMatch(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorWorldMatch>());
    features.Add(LobbyFeature<TProcessorWorldMatchStreak>([](auto& gifts, TProcessorLobby& lobby) {
        gifts.UpdateEffectGlowFilter =
            Bind<&TProcessorWorldMatch::UpdateEffectGlowFilter>(lobby.Feature<TProcessorWorldMatch>().Get());
    }));
}
