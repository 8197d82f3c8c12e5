/*
 * Adds a lobby feature built from TProcessorFriend to the given list.
 */
#include "Processors/Game/Lobby/Social/Friends/TProcessorFriend.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureFriends(TFeatures& features) { features.Add(LobbyFeature<TProcessorFriend>()); }
