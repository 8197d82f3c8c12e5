/*
 * Adds the account's processor to the features of the lobby.
 */
#include "Processors/Game/Lobby/Account/Account/TProcessorAccount.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureAccount(TFeatures& features) { features.Add(LobbyFeature<TProcessorAccount>()); }
