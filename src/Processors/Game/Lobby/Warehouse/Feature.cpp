/*
 * Adds the warehouse window to the lobby features it is handed.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/Warehouse/TProcessorWarehouse.h"

void FeatureWarehouseWindow(TFeatures& features) { features.Add(LobbyFeature<TProcessorWarehouse>()); }
