/*
 * Registers the filling of the player's progress and of the campaign pool.
 */
#include "Logics/Campaign/TNodal.h"
#include "Logics/TLogicsCore.h"

void FeatureCampaignData(TFeatures& features) {
    features.Add(Fills(&TLogicsCore::Nodal));
    features.Add(Fills(&TLogicsCore::PoolCampaign));
}
