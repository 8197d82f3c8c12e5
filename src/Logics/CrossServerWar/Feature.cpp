/*
 * Adds the members of TLogicsCore that serve the war between servers to the features: the player's
 * record, a separate list of opponents for each ladder, and the pools for toasts and reports.
 */
#include "Logics/CrossServerWar/TChallengePlayers.h"
#include "Logics/CrossServerWar/TEliteRecord.h"
#include "Logics/CrossServerWar/TReports.h"
#include "Logics/CrossServerWar/TToastRecord.h"
#include "Logics/TLogicsCore.h"

void FeatureCrossServerWar(TFeatures& features) {
    features.Add(Fills(&TLogicsCore::EliteRecord));
    features.Add(Fills(&TLogicsCore::StepChallengePlayers));
    features.Add(Fills(&TLogicsCore::SkipChallengePlayers));
    features.Add(Fills(&TLogicsCore::PoolToastRecord));
    features.Add(Fills(&TLogicsCore::PoolCrossServerReport));
}
