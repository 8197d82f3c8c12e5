/*
 * Adds the homeland window to the lobby's features.
 */
#include "Processors/Game/Lobby/Social/Homeland/TProcessorHomeland.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureHomeland(TFeatures& features) { features.Add(LobbyFeature<TProcessorHomeland>()); }
