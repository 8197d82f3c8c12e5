#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// A board of boxes to open.
class THappyTreasure : public TBaseActivity {
public:
    static constexpr qint32 BOX_TYPE = 6; // kinds
    static constexpr qint32 MAX_BOX = 56;

    quint32 TotalScore = 0, CurScore = 0;
    quint32 BoxPrice = 0, TotalBoxPrice = 0;
    TInventories Rewards;
    QList<quint32> RewardsIndex, RewardsLevel; // where an opened box lies, and its level
    QList<Ref<TLotteryNews>> NewsList;
    qint32 Max = 0;
    qint32 RechargeMin = 0, RechargeMax = 0;
    qint32 ConsumeMin = 0, ConsumeMax = 0;

    // A bar with boxes.
    TBoxes BarItems;
    qint32 CurBarValue() const { return FCurBarValue; }
    void SetCurBarValue(qint32 value); // unlocks what it has reached
    bool CanCollect() override;

    bool IsPointOpen(qint32 position) const { return GetOpened(position) >= 0; }
    qint32 GetBoxLevel(qint32 position) const; // -1: still closed

private:
    qsizetype GetOpened(qint32 position) const { return position < 0 ? -1 : RewardsIndex.indexOf(quint32(position)); }

    qint32 FCurBarValue = 0;
};
