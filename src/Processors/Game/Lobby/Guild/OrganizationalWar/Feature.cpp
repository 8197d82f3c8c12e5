/*
 * Adds the scene of the guild war to the lobby's features.
 */
#include "Processors/Game/Lobby/Guild/OrganizationalWar/TProcessorOrganizationalWar.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureOrganizationalWar(TFeatures& features) { features.Add(LobbyFeature<TProcessorOrganizationalWar>()); }
