/*
 * Moves the daily boxes from closed to open to taken, and finds the row of weekly rewards that
 * fits the player's rank.
 */
#include "Logics/Challenge/TChallenge.h"

#include "Logics/DatebaseVO/VO/MasterRoadRows.h"

void TChallenge::ChangeStatus() {
    // A box already taken stays so, since only closed ones are opened.
    for (const auto& box : DailyReward)
        if (box->Status == TBaseActivity::STATUS_CANNOTGET && box->Count <= TotalCount)
            box->Status = TBaseActivity::STATUS_CANGET;
}

void TChallenge::ChangeRewardById(qint32 identify) {
    for (const auto& box : DailyReward)
        if (box->Identify == identify) box->Status = TBaseActivity::STATUS_GETED;
}

qint32 TChallenge::CurRankIndex() const {
    if (CurRank == 0) return -1;
    const auto rewards = AllRows<TChallengeWeekReward>();
    const auto found = std::ranges::find_if(rewards, [&](const TChallengeWeekReward* reward) {
        return reward->Rank.value(0) <= CurRank && CurRank <= reward->Rank.value(1);
    });
    // With no rows at all this gives -1, as for no rank.
    return qint32(found == rewards.end() ? rewards.size() - 1 : found - rewards.begin());
}
