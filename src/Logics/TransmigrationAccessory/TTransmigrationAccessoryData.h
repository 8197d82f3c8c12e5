#pragma once

#include "Platform/Fields.h"

// How far the player is with a campaign of the accessory trial.
struct TAccessoryCampaign {
    quint32 CampaignId = 0;  // a TNewornament_config row
    quint32 CurStageId = 0;  // won last since the last reset; 0: none
    quint32 BestStageId = 0; // won ever: up to there it fights by itself
    quint32 TodayResetTimes = 0;
    template <class V> void Fields(V& v) {
        v("CampaignId", CampaignId)("CurStageId", CurStageId);
        v("BestStageId", BestStageId)("TodayResetTimes", TodayResetTimes);
    }
};

class TTransmigrationAccessoryData {
public:
    const QList<TAccessoryCampaign>& AccessoryCampaignList() const { return FCampaigns; }
    void SetAccessoryCampaignList(const QList<TAccessoryCampaign>& campaigns) { FCampaigns = campaigns; }
    void AddAccessoryCampaign(const TAccessoryCampaign& campaign) { FCampaigns += campaign; }
    Ptr<TAccessoryCampaign> GetAccessoryCampaignByCampaignId(quint32 identifier) {
        const auto found = std::ranges::find(FCampaigns, identifier, &TAccessoryCampaign::CampaignId);
        return found == FCampaigns.end() ? nullptr : &*found;
    }
    bool IsAttacked() const { // some campaign has been begun
        return std::ranges::any_of(FCampaigns, [](const auto& campaign) { return campaign.CurStageId != 0; });
    }

private:
    QList<TAccessoryCampaign> FCampaigns;
};
