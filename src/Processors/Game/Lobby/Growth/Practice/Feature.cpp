/*
 * Makes the practice plate available to the lobby as a feature.
 */
#include "Processors/Game/Lobby/Growth/Practice/TProcessorNinJaPractice.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeaturePractice(TFeatures& features) { features.Add(LobbyFeature<TProcessorNinJaPractice>()); }
