/*
 * Adds the medal window to the lobby's features.
 */
#include "Processors/Game/Lobby/Items/Medal/TProcessorMedal.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureMedal(TFeatures& features) { features.Add(LobbyFeature<TProcessorMedal>()); }
