/*
 * Adds to the features what Fills makes of TLogicsCore's General member.
 */
#include "Logics/Generals/TGenerals.h"
#include "Logics/TLogicsCore.h"

void FeatureGenerals(TFeatures& features) { features.Add(Fills(&TLogicsCore::General)); }
