/*
 * Adds a Fills entry bound to TLogicsCore::PoolUIOrgMember, and after it the lobby feature for the
 * top organization.
 */
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TopOrganization/Componets/TUISingleMember.h"
#include "Processors/Game/Lobby/TopOrganization/TProcessorTopOrganization.h"

void FeatureTopOrganization(TFeatures& features) {
    features.Add(Fills(&TLogicsCore::PoolUIOrgMember));
    features.Add(LobbyFeature<TProcessorTopOrganization>());
}
