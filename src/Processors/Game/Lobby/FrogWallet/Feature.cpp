/*
 * Registers TProcessorFrogWallet as a lobby feature without any further wiring.
 */
#include "Processors/Game/Lobby/FrogWallet/TProcessorFrogWallet.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureFrogWallet(TFeatures& features) { features.Add(LobbyFeature<TProcessorFrogWallet>()); }
