/*
 * Puts both membership windows, the partner portal's and the platform's, among the lobby's
 * features.
 */
#include "Processors/Game/Lobby/Shops/Memberships/TProcessorOstrelMM.h"
#include "Processors/Game/Lobby/Shops/Memberships/TProcessorPrerogative.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureMemberships(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorOstrelMM>());
    features.Add(LobbyFeature<TProcessorPrerogative>());
}
