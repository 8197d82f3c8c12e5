/*
 * Adds to the features what Fills makes of TLogicsCore's GroupBattleData member.
 */
#include "Logics/GroupBattle/TGroupBattleData.h"
#include "Logics/TLogicsCore.h"

void FeatureGroupBattleData(TFeatures& features) { features.Add(Fills(&TLogicsCore::GroupBattleData)); }
