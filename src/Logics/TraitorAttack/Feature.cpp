/*
 * Adds the entry for PoolTraitorAttack of TLogicsCore to the features.
 */
#include "Logics/TLogicsCore.h"
#include "Logics/TraitorAttack/TTraitorAttackData.h"

void FeatureTraitorAttackData(TFeatures& features) { features.Add(Fills(&TLogicsCore::PoolTraitorAttack)); }
