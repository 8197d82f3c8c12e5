/*
 * Adds the talisman window to the lobby's features.
 */
#include "Processors/Game/Lobby/Items/Talisman/TProcessorTalisman.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureTalisman(TFeatures& features) { features.Add(LobbyFeature<TProcessorTalisman>()); }
