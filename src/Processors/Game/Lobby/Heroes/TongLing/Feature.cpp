/*
 * Adds the window for the beasts to the lobby's features.
 */
#include "Processors/Game/Lobby/Heroes/TongLing/TPressorWindowTongLing.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureTongLing(TFeatures& features) { features.Add(LobbyFeature<TPressorWindowTongLing>()); }
