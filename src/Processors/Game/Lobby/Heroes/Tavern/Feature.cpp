/*
 * Registers the tavern's processor as a feature of the lobby.
 */
#include "Processors/Game/Lobby/Heroes/Tavern/TProcessorTavern.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureTavern(TFeatures& features) { features.Add(LobbyFeature<TProcessorTavern>()); }
