/*
 * Adds the smithy to the lobby's features and lets its OnGodEquip open the TProcessorGodEquip
 * window by name.
 */
#include "Processors/Game/Lobby/Smithy/TProcessorSmithy.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeatureSmithy(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorSmithy>([](TProcessorSmithy& smithy, TProcessorLobby& lobby) {
        smithy.OnGodEquip = [&lobby] { lobby.OpenWindow(u"TProcessorGodEquip"_s); };
    }));
}
