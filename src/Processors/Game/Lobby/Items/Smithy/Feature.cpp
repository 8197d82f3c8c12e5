/*
 * Adds the smithy window to the lobby's features.
 */
#include "Processors/Game/Lobby/Items/Smithy/TProcessorSmithy.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureSmithy(TFeatures& features) { features.Add(LobbyFeature<TProcessorSmithy>()); }
