/*
 * Registers the two features separately, without a wiring function, so nothing here connects one
 * with the other.
 */
#include "Processors/Game/Lobby/Guild/FightPet/TProcessorFightPet.h"
#include "Processors/Game/Lobby/Guild/FightPet/TProcessorFightPetCopy.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureFightPet(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorFightPet>());
    features.Add(LobbyFeature<TProcessorFightPetCopy>());
}
