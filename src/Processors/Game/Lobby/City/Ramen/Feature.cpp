#include "Processors/Game/Lobby/City/Ramen/TProcessorRamen.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureRamen(TFeatures& features) { features.Add(LobbyFeature<TProcessorRamen>()); }
