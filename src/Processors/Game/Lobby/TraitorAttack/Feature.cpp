/*
 * Adds the traitor attack and the celebration that goes with it as two separate lobby features.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TraitorAttack/TProcessorCelebrate.h"
#include "Processors/Game/Lobby/TraitorAttack/TProcessorTraitorAttack.h"

void FeatureTraitorAttack(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorTraitorAttack>());
    features.Add(LobbyFeature<TProcessorCelebrate>());
}
