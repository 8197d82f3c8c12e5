/*
 * Adds the quest list and the quest pool, both members of TLogicsCore, to the features.
 */
#include "Logics/Quests/TPoolQuest.h"
#include "Logics/Quests/TQuests.h"
#include "Logics/TLogicsCore.h"

void FeatureQuests(TFeatures& features) {
    features.Add(Fills(&TLogicsCore::Quests));
    features.Add(Fills(&TLogicsCore::PoolQuest));
}
