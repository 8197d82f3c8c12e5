/*
 * Adds TProcessorWindowRebirthRealmAllManager, wrapped as a lobby feature, to the given feature
 * list.
 */
#include "Processors/Game/Lobby/RebirthRealm/TProcessorWindowRebirthRealmAllManager.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureRebirthRealm(TFeatures& features) { features.Add(LobbyFeature<TProcessorWindowRebirthRealmAllManager>()); }
