/*
 * Puts the hero-drawing window among the lobby's features.
 */
#include "Processors/Game/Lobby/Heroes/Recruit/TProcessorRecruit.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureRecruit(TFeatures& features) { features.Add(LobbyFeature<TProcessorRecruit>()); }
