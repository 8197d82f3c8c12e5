#include "Processors/Game/Lobby/RankEvents/TProcessorRankEvent.h"
#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

namespace {
template <class T> void AddEvent(TFeatures& features) {
    features.Add(LobbyFeature<T>([](T& window, TProcessorLobby& lobby) {
        if (const auto bars = lobby.Feature<TProcessorShortcuts>())
            window.OnOpenActivity = Bind<&TProcessorShortcuts::UpdateShortcutsState>(bars.Get());
    }));
}
} // namespace

void FeatureRankEvents(TFeatures& features) {
    AddEvent<TProcessorRechargeRank>(features);
    AddEvent<TProcessorConsumeRank>(features);
}
