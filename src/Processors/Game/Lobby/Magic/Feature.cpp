/*
 * Adds the lobby feature built on TProcessorMagic to the feature list.
 */
#include "Processors/Game/Lobby/Magic/TProcessorMagic.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureMagic(TFeatures& features) { features.Add(LobbyFeature<TProcessorMagic>()); }
