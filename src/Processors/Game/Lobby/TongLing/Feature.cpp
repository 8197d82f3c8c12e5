/*
 * Puts the TongLing window on the list of lobby features.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TongLing/TPressorWindowTongLing.h"

void FeatureTongLing(TFeatures& features) { features.Add(LobbyFeature<TPressorWindowTongLing>()); }
