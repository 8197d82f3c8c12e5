/*
 * Keeps a draw of wishes, the boxes its points open and a ranking. Point ties them together: the
 * draw shows it as its gain, and KillBox is measured and unlocked by it.
 */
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
    // REWARD_COUNT may be declared further down, since member initializers are compiled as if the
    // class were complete.
    TBoxes RewardList = TBoxes(REWARD_COUNT);
    QList<Ref<TConsumeRankInfo>> RankList;
    TBoxes KillBox = TBoxes(BOX_COUNT); // for the points
    TBoxes KillRank;

    void ChangeStatus() override;
    bool CanCollect() override;

    void Parts(TEventParts& parts) override {
        parts.Draw(RewardList).Called(TAB_Tree).Free(FreeTimes).Costs(WishPrice, PlayTenPrice).Gives(Point);
        parts.Gifts(KillBox).For(UNIT_Points, Point);
        parts.Ranking(RankList, CurRank);
    }

private:
    static constexpr qint32 BOX_COUNT = 3;
    static constexpr qint32 REWARD_COUNT = 6;
};
