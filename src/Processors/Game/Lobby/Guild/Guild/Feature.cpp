/*
 * Adds the guild's controller, TProcessorOrganization, to the lobby's features.
 */
#include "Processors/Game/Lobby/Guild/Guild/TProcessorOrganization.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureGuild(TFeatures& features) { features.Add(LobbyFeature<TProcessorOrganization>()); }
