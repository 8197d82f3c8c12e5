/*
 * Registers the lobby windows for talents and level gifts, by adding one LobbyFeature for each
 * window class to the list that the caller passes in.
 */
#include "Processors/Game/Lobby/Growth/Talent/TProcessorGifts.h"
#include "Processors/Game/Lobby/Growth/Talent/TProcessorNinjaTalent.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureTalent(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorNinjaTalent>());
    features.Add(LobbyFeature<TProcessorTalentGifts>());
    features.Add(LobbyFeature<TProcessorTalentLevelGifts>());
    features.Add(LobbyFeature<TProcessorHeroLevelGifts>());
    features.Add(LobbyFeature<TProcessorLeadLevelGifts>());
}
