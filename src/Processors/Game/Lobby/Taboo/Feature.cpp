/*
 * Puts the taboo window on the list of lobby features.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/Taboo/TPressorWindowTaboo.h"

void FeatureTabooWindow(TFeatures& features) { features.Add(LobbyFeature<TPressorWindowTaboo>()); }
