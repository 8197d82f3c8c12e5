/*
 * Makes the rebirth realm available by adding its manager to the lobby's features.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/Trials/RebirthRealm/TProcessorWindowRebirthRealmAllManager.h"

void FeatureRebirthRealm(TFeatures& features) { features.Add(LobbyFeature<TProcessorWindowRebirthRealmAllManager>()); }
