/*
 * Adds TProcessorDailyActivity to the given features as a lobby feature.
 */
#include "Processors/Game/Lobby/DailyActivity/TProcessorDailyActivity.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureDailyActivity(TFeatures& features) { features.Add(LobbyFeature<TProcessorDailyActivity>()); }
