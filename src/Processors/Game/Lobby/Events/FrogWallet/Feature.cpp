/*
 * Adds the wallet window to the features of the lobby.
 */
#include "Processors/Game/Lobby/Events/FrogWallet/TProcessorFrogWallet.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureFrogWallet(TFeatures& features) { features.Add(LobbyFeature<TProcessorFrogWallet>()); }
