#pragma once

#include "Platform/Fields.h"

#include <QMap>

#include <algorithm>

// A chapter (TEpicConfig) of the trial for epic equipment, as the player stands there.
struct TTrialCampaign {
    quint32 CampaignId = 0;
    quint32 CurStageId = 0; // the last stage fought or swept; 0: none since the last reset
    quint32 TodayResetTimes = 0;
    quint32 HighestStageId = 0; // ever: up to there he can sweep
    template <class V> void Fields(V& v) {
        v("CampaignId", CampaignId)("CurStageId", CurStageId)("TodayResetTimes", TodayResetTimes);
        v("HighestStageId", HighestStageId);
    }
};

class TTransmigrationTrialData {
public:
    static constexpr qint32 TYPE_Point = 17; // of rewards

    QList<TTrialCampaign> TrialCampaignList;
    QMap<quint32, quint32> ScoreList{{32, 0}, {33, 0}, {36, 0}}; // points, by the number of their reward

    Ptr<TTrialCampaign> GetTrialCampaignByCampaignId(quint32 id) {
        const auto found = std::ranges::find(TrialCampaignList, id, &TTrialCampaign::CampaignId);
        return found == TrialCampaignList.end() ? nullptr : &*found;
    }
    quint32 GetScoreByReincarnatonLevel(quint32 key) const { return ScoreList.value(key); }
    bool IsAttacked() const {
        return std::ranges::any_of(TrialCampaignList, [](const auto& campaign) { return campaign.CurStageId != 0; });
    }
};
