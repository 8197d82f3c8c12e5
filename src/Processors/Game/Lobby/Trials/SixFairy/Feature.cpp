/*
 * Registers the main window of the six fairies as a lobby feature.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/Trials/SixFairy/TProcessorWindowSixFairyMain.h"

void FeatureSixFairy(TFeatures& features) { features.Add(LobbyFeature<TProcessorWindowSixFairyMain>()); }
