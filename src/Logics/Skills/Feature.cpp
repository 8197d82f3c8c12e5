/*
 * Adds the feature that fills PoolSkill of TLogicsCore.
 */
#include "Logics/Skills/TPoolSkill.h"
#include "Logics/TLogicsCore.h"

void FeatureSkills(TFeatures& features) { features.Add(Fills(&TLogicsCore::PoolSkill)); }
