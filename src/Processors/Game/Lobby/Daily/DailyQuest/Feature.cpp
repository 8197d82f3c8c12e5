/*
 * Adds TProcessorDailyQuest to the lobby features it is handed.
 */
#include "Processors/Game/Lobby/Daily/DailyQuest/TProcessorDailyQuest.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureDailyQuest(TFeatures& features) { features.Add(LobbyFeature<TProcessorDailyQuest>()); }
