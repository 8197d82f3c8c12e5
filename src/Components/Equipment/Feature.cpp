/*
 * Registers a filler for the logic core's pool of equipment rows.
 */
#include "Components/Equipment/TSingleEquip.h"
#include "Logics/TLogicsCore.h"

void FeatureSingleEquip(TFeatures& features) { features.Add(Fills(&TLogicsCore::PoolUISingleEquipment)); }
