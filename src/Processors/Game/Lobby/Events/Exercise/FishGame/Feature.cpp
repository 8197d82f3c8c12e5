/*
 * Adds the pool of the fish displays to the features.
 */
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Events/Exercise/FishGame/TFishGameFish.h"

void FeatureFishGame(TFeatures& features) { features.Add(Fills(&TLogicsCore::PoolUIFish)); }
