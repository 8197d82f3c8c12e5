/*
 * Adds TProcessorPalace and TProcessorExplanation to the lobby's features, each as an entry of its
 * own.
 */
#include "Processors/Game/Lobby/Ladders/Palace/TProcessorExplanation.h"
#include "Processors/Game/Lobby/Ladders/Palace/TProcessorPalace.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeaturePalace(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorPalace>());
    features.Add(LobbyFeature<TProcessorExplanation>());
}
