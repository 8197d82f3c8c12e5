/*
 * Puts the alien trial on the list of lobby features.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/Trials/Alien/TProcessorAlien.h"

void FeatureAlien(TFeatures& features) { features.Add(LobbyFeature<TProcessorAlien>()); }
