/*
 * Registers the Taboo window among the features of the lobby.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/Trials/Taboo/TPressorWindowTaboo.h"

void FeatureTabooWindow(TFeatures& features) { features.Add(LobbyFeature<TPressorWindowTaboo>()); }
