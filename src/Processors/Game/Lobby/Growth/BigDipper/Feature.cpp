/*
 * Adds the big dipper window to the features of the lobby.
 */
#include "Processors/Game/Lobby/Growth/BigDipper/TProcessorBigDipper.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureBigDipper(TFeatures& features) { features.Add(LobbyFeature<TProcessorBigDipper>()); }
