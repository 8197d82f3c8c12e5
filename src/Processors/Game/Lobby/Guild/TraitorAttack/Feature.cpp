/*
 * Registers two walkable lobby screens, the traitors' attack and the feast held in the same place.
 */
#include "Processors/Game/Lobby/Guild/TraitorAttack/TProcessorCelebrate.h"
#include "Processors/Game/Lobby/Guild/TraitorAttack/TProcessorTraitorAttack.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureTraitorAttack(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorTraitorAttack>());
    features.Add(LobbyFeature<TProcessorCelebrate>());
}
