/*
 * Adds the warehouse window to the lobby's features.
 */
#include "Processors/Game/Lobby/Items/Warehouse/TProcessorWarehouse.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureWarehouseWindow(TFeatures& features) { features.Add(LobbyFeature<TProcessorWarehouse>()); }
