/*
 * Puts the talisman workbench on the list of lobby features.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/Talisman/TProcessorTalisman.h"

void FeatureTalisman(TFeatures& features) { features.Add(LobbyFeature<TProcessorTalisman>()); }
