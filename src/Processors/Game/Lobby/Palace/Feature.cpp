/*
 * Registers the palace and its explanation as two separate features, with no wiring between them.
 */
#include "Processors/Game/Lobby/Palace/TProcessorExplanation.h"
#include "Processors/Game/Lobby/Palace/TProcessorPalace.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeaturePalace(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorPalace>());
    features.Add(LobbyFeature<TProcessorExplanation>());
}
