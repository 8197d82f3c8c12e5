/*
 * Adds the recipe window and the advancement window to the lobby as separate features.
 */
#include "Processors/Game/Lobby/Items/MakeEquip/TProcessorMakeEquip.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureMakeEquip(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorMakeEquip>());
    features.Add(LobbyFeature<TProcessorEquipAdvanced>());
}
