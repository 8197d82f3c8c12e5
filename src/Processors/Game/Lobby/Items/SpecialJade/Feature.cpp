/*
 * Adds the special jade's window to the lobby's features.
 */
#include "Processors/Game/Lobby/Items/SpecialJade/TSpecialJade.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureSpecialJade(TFeatures& features) { features.Add(LobbyFeature<SpecialJade::TSpecialJade>()); }
