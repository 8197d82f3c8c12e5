/*
 * Adds the artifact and maze window to the lobby's features.
 */
#include "Processors/Game/Lobby/Items/LostShenQi/TProcessorLostShenQiMain.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureLostShenQi(TFeatures& features) { features.Add(LobbyFeature<TProcessorLostShenQiMain>()); }
