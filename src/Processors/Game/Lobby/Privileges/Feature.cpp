/*
 * Registers the two processors of this folder as separate features, neither wired to the other.
 */
#include "Processors/Game/Lobby/Privileges/TProcessorOstrelMM.h"
#include "Processors/Game/Lobby/Privileges/TProcessorPrerogative.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeaturePrivileges(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorOstrelMM>());
    features.Add(LobbyFeature<TProcessorPrerogative>());
}
