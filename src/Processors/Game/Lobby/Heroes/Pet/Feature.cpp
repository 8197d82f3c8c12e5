/*
 * Registers the pet processor and the window for adding soul as lobby features.
 */
#include "Processors/Game/Lobby/Heroes/Pet/TProcessorPet.h"
#include "Processors/Game/Lobby/Heroes/Pet/TProcessorWindowAddSoul.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeaturePet(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorPet>());
    features.Add(LobbyFeature<TProcessorWindowAddSoul>());
}
