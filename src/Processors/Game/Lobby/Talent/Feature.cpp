/*
 * Adds the ninja talent processor and the four gift processors in one call, each as a lobby
 * feature of its own.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/Talent/TProcessorGifts.h"
#include "Processors/Game/Lobby/Talent/TProcessorNinjaTalent.h"

void FeatureTalent(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorNinjaTalent>());
    features.Add(LobbyFeature<TProcessorTalentGifts>());
    features.Add(LobbyFeature<TProcessorTalentLevelGifts>());
    features.Add(LobbyFeature<TProcessorHeroLevelGifts>());
    features.Add(LobbyFeature<TProcessorLeadLevelGifts>());
}
