/*
 * Adds the rebirth realm's data, a member of TLogicsCore, to the features.
 */
#include "Logics/RebirthRealm/TRebirthRealmBaseData.h"
#include "Logics/TLogicsCore.h"

void FeatureRebirthRealmData(TFeatures& features) { features.Add(Fills(&TLogicsCore::RebirthRealmBaseData)); }
