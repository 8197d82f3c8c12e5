/*
 * Registers TSpecialJade as a feature of the lobby, with no wiring of its own.
 */
#include "Processors/Game/Lobby/SpecialJade/TSpecialJade.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureSpecialJade(TFeatures& features) { features.Add(LobbyFeature<SpecialJade::TSpecialJade>()); }
