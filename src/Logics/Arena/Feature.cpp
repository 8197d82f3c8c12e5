/*
 * Adds to the features one that fills the core's PoolArena.
 */
#include "Logics/Arena/TArenaData.h"
#include "Logics/TLogicsCore.h"

void FeatureArena(TFeatures& features) { features.Add(Fills(&TLogicsCore::PoolArena)); }
