/*
 * Adds the homeland's processor to the lobby's features, with no links to others.
 */
#include "Processors/Game/Lobby/Homeland/TProcessorHomeland.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureHomeland(TFeatures& features) { features.Add(LobbyFeature<TProcessorHomeland>()); }
