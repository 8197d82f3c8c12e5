/*
 * Adds the Morvath event to the features of the lobby.
 */
#include "Processors/Game/Lobby/Events/Morvath/TProcessorMorvath.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureMorvath(TFeatures& features) { features.Add(LobbyFeature<TProcessorMorvath>()); }
