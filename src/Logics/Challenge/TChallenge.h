#pragma once

#include "Logics/Exercise/TBaseActivity.h"
#include "Logics/Inventories/TInventorySamples.h"

// The boss challenge: for some days players fight one boss, are ranked by the harm that they do, and earn points.
class TChallenge {
public:
    qint32 CurBoss = 0;                // TChallengeMonster
    qint32 Point = 0;                  // for its shop
    qint32 BeginTime = 0, EndTime = 0; // server time: fights are possible after the first, and up to the last
    // Fights: allowed, left, and made, by which there are daily rewards.
    qint32 ChallengeMax = 0, CurCount = 0, TotalCount = 0;
    qint32 LimitCount = 0, CurPrice = 0;            // how many can be bought, and what the next one costs
    QList<quint32> FrontList, MiddleList, BackList; // heroes of each row
    qint32 CurRank = 0;                             // 0 or less: none
    QString CurHurt;
    QList<Ref<TConsumeRankInfo>> RankList; // Desc is the harm
    TBoxes DailyReward;                    // Count is the number of fights that a box needs
    TInventorySamples InventorySamples;

    void ChangeStatus();               // opens the boxes for which there were enough fights
    void ChangeRewardById(qint32 box); // it was taken
    qint32 CurRankIndex() const;       // the row of TChallengeWeekReward for the rank, or the last one; -1: no rank
};
