/*
 * Adds the window of the dragon boats to the lobby's features.
 */
#include "Processors/Game/Lobby/Events/DragonBoat/TProcessorDragonBoat.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureDragonBoat(TFeatures& features) { features.Add(LobbyFeature<TProcessorDragonBoat>()); }
