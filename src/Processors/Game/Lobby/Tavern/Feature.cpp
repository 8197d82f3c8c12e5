/*
 * Puts the tavern on the list of lobby features.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/Tavern/TProcessorTavern.h"

void FeatureTavern(TFeatures& features) { features.Add(LobbyFeature<TProcessorTavern>()); }
