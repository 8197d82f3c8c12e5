/*
 * Registers the protagonist's window and lets it raise pop tips through TProcessorPopTips. If that
 * feature is absent, AddPopTips is left as it was.
 */
#include "Processors/Game/Lobby/PopTips/TProcessorPopTips.h"
#include "Processors/Game/Lobby/Protagonist/TProcessorProtagonist.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeatureProtagonist(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorProtagonist>([](TProcessorProtagonist& protagonist, TProcessorLobby& lobby) {
        if (const auto tips = lobby.Feature<TProcessorPopTips>())
            protagonist.AddPopTips = Bind<&TProcessorPopTips::AddPopTips>(tips.Get());
    }));
}
