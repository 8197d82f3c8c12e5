/*
 * Adds the shop's data, a member of TLogicsCore, to the features.
 */
#include "Logics/Shop/ShopData.h"
#include "Logics/TLogicsCore.h"

void FeatureShopData(TFeatures& features) { features.Add(Fills(&TLogicsCore::ShopLogicData)); }
