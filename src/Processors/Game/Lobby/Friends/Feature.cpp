/*
 * Registers TProcessorFriend as a lobby feature without any further wiring.
 */
#include "Processors/Game/Lobby/Friends/TProcessorFriend.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureFriends(TFeatures& features) { features.Add(LobbyFeature<TProcessorFriend>()); }
