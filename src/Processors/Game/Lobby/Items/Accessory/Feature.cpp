/*
 * Adds the accessory window to the lobby's features through the LobbyFeature wrapper.
 */
#include "Processors/Game/Lobby/Items/Accessory/TProcessorWindowAccessoryMain.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureAccessory(TFeatures& features) { features.Add(LobbyFeature<TProcessorWindowAccessoryMain>()); }
