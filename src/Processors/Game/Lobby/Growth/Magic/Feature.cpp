/*
 * Adds the window for practising magic to the lobby's features.
 */
#include "Processors/Game/Lobby/Growth/Magic/TProcessorMagic.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureMagic(TFeatures& features) { features.Add(LobbyFeature<TProcessorMagic>()); }
