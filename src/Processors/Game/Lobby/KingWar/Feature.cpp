#include "Processors/Game/Lobby/Inspector/TProcessorInspector.h"
#include "Processors/Game/Lobby/KingWar/TProcessorKingWar.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeatureKingWar(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorKingWar>([](TProcessorKingWar& war, TProcessorLobby& lobby) {
        if (const auto inspector = lobby.Feature<TProcessorInspector>())
            inspector->OnCheckKingwarIconEffect = Bind<&TProcessorKingWar::ProcessorCheckEffect>(&war);
    }));
}
