/*
 * Adds the lobby feature made for TProcessorSeventhEvening to the caller's collection.
 */
#include "Processors/Game/Lobby/Events/SeventhEvening/TProcessorSeventhEvening.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureSeventhEvening(TFeatures& features) { features.Add(LobbyFeature<TProcessorSeventhEvening>()); }
