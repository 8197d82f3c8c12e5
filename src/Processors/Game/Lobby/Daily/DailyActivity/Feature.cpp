/*
 * Adds TProcessorDailyActivity to the lobby features it is handed.
 */
#include "Processors/Game/Lobby/Daily/DailyActivity/TProcessorDailyActivity.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureDailyActivity(TFeatures& features) { features.Add(LobbyFeature<TProcessorDailyActivity>()); }
