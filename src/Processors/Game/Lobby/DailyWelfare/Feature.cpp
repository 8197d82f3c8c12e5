/*
 * Adds TProcessorDailyWelfare to the given features as a lobby feature.
 */
#include "Processors/Game/Lobby/DailyWelfare/TProcessorDailyWelfare.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureDailyWelfare(TFeatures& features) { features.Add(LobbyFeature<TProcessorDailyWelfare>()); }
