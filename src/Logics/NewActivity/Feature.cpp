/*
 * Registers the models of the events and of the icon bars, each for its own place in the logic
 * core. A place whose line is left out stays empty, and calling it then gives null.
 */
#include "Logics/NewActivity/TFeastEvents.h"
#include "Logics/NewActivity/TNewActivityModes.h"
#include "Logics/NewActivity/TRankEvents.h"
#include "Logics/NewActivity/TSystemActivities.h"
#include "Logics/NewActivity/TVipEvents.h"
#include "Logics/TLogicsCore.h"

void FeatureNewActivity(TFeatures& features) {
    features.Add(Fills(&TLogicsCore::NewActivityModes));
    features.Add(Fills(&TLogicsCore::ActivityThirdModes));
    features.Add(Fills(&TLogicsCore::SystemActivities));
    features.Add(Fills(&TLogicsCore::RechargeRank));
    features.Add(Fills(&TLogicsCore::ConsumeRank));
    features.Add(Fills(&TLogicsCore::VipShop));
    features.Add(Fills(&TLogicsCore::DayRechargeGift));
    features.Add(Fills(&TLogicsCore::ChristmasDay));
    features.Add(Fills(&TLogicsCore::VipFreeBuy));
}
