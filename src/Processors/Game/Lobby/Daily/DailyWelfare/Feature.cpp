/*
 * Adds the daily welfare window to the lobby's features.
 */
#include "Processors/Game/Lobby/Daily/DailyWelfare/TProcessorDailyWelfare.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureDailyWelfare(TFeatures& features) { features.Add(LobbyFeature<TProcessorDailyWelfare>()); }
