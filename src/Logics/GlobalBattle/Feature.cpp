/*
 * Adds to the features what Fills makes of TLogicsCore's GlobalBattle member.
 */
#include "Logics/GlobalBattle/TGlobalBattle.h"
#include "Logics/TLogicsCore.h"

void FeatureGlobalBattleData(TFeatures& features) { features.Add(Fills(&TLogicsCore::GlobalBattle)); }
