/*
 * Fills the logics core's pool of fighter views and adds the guild tournament to the lobby's
 * features.
 */
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/Componets/TUISingleMember.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorTopOrganization.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureTopOrganization(TFeatures& features) {
    features.Add(Fills(&TLogicsCore::PoolUIOrgMember));
    features.Add(LobbyFeature<TProcessorTopOrganization>());
}
