/*
 * Adds a lobby feature built from TProcessorWindowSixFairyMain to the given list.
 */
#include "Processors/Game/Lobby/SixFairy/TProcessorWindowSixFairyMain.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureSixFairy(TFeatures& features) { features.Add(LobbyFeature<TProcessorWindowSixFairyMain>()); }
