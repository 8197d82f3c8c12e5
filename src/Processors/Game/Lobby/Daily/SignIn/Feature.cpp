/*
 * Adds TProcessorDailySign to the given features as a lobby feature.
 */
#include "Processors/Game/Lobby/Daily/SignIn/TProcessorDailySign.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureSignIn(TFeatures& features) { features.Add(LobbyFeature<TProcessorDailySign>()); }
