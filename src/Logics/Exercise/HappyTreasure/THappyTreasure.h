/*
 * Keeps a board of boxes and a progress bar with gifts. A position counts as opened when it stands
 * in RewardsIndex, and its level lies at the same index in RewardsLevel, so the two lists must be
 * filled in step.
 */
#pragma once

#include "Logics/Exercise/TBaseActivity.h"
#include "Resources/Constants/CONST_NETWORK.h"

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
    // Sets the value it already has, so that bar boxes filled in since then are measured against
    // it.
    void ChangeStatus() override { SetCurBarValue(FCurBarValue); }
    bool CanCollect() override;

    bool IsPointOpen(qint32 position) const { return GetOpened(position) >= 0; }
    qint32 GetBoxLevel(qint32 position) const; // -1: still closed

    void Parts(TEventParts& parts) override {
        parts.Board(Rewards)
            .Opened(RewardsIndex, RewardsLevel, MAX_BOX)
            .Costs(BoxPrice, TotalBoxPrice)
            .Gives(FCurBarValue)
            .AsksAll(CONST_NETWORK::PACKETID_CS_HappyTreasure_BuyAllBoxReq);
        parts.Gifts(BarItems).For(UNIT_Times, FCurBarValue);
        parts.News(NewsList).Loads(CONST_NETWORK::PACKETID_CS_HappyTreasure_LoadLogReq);
    }

private:
    // With RewardsIndex {7, 3}, position 3 gives 1 and position 5 gives -1. A negative position is
    // turned away before the cast, which would make it a huge unsigned number.
    qsizetype GetOpened(qint32 position) const { return position < 0 ? -1 : RewardsIndex.indexOf(quint32(position)); }

    qint32 FCurBarValue = 0;
};
