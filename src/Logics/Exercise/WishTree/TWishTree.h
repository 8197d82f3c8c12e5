#pragma once

#include "Logics/Exercise/TBaseActivity.h"

class TWishTree : public TBaseActivity {
public:
    // IsFailed, of a wish.
    static constexpr qint32 IS_SUCCESSED = 0;
    static constexpr qint32 IS_FAILED = 1;

    qint32 FreeTimes = 0; // wishes left
    qint32 WishPrice = 0;
    qint32 WishEndTime = 0; // server time
    qint32 IsFailed = IS_SUCCESSED;
    qint32 CurLevel = 0;
    qint32 CurRank = 0;
    qint32 Point = 0;
    TBoxes RewardList = TBoxes(REWARD_COUNT);
    QList<Ref<TConsumeRankInfo>> RankList;
    TBoxes KillBox = TBoxes(BOX_COUNT); // for the points
    TBoxes KillRank;

    void ChangeStatus() override;
    bool CanCollect() override;

private:
    static constexpr qint32 BOX_COUNT = 3;
    static constexpr qint32 REWARD_COUNT = 6;
};
