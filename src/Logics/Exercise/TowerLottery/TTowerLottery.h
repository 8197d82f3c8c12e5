#pragma once

#include "Logics/Exercise/TBaseActivity.h"
#include "Resources/FixedList.h"

// A tower of cells to open, narrower with each layer.
class TTowerLottery : public TBaseActivity {
public:
    static constexpr qint32 MAX_COUNT = 53; // cells
    static constexpr qint32 GAME_STATUS_NORMAL = 0;
    static constexpr qint32 GAME_STATUS_END = 1;
    static constexpr FixedList START_MOVE_BOX_INDEX{0, 10, 19, 27, 34, 40, 45, 49, 52}; // the first of each layer

    qint32 CurLayer = 0; // from 1
    qint32 MaxLayer = 0, MaxCol = 0;
    qint32 GameStatus = GAME_STATUS_NORMAL;
    QList<qint32> LotteryPrice;
    TInventories LotteryInventories;
    QList<qint32> LotteryStatus; // of each cell
    qint32 PetID = 0;

    // The cells of the player's layer count from 1. -1: there is no such cell.
    qint32 GetTotalIndexByCurIndex(qint32 cell) const;
    void SetLotteryStatusByCurIndex(qint32 cell, qint32 status = 1);
    bool CanCollect() override { return RewardStatus.contains(STATUS_CANGET); }

    void Parts(TEventParts& parts) override {
        parts.Board(LotteryInventories)
            .Called(TAB_Tower)
            .Cells(LotteryStatus)
            .Free(PlayFree)
            .Costs(PlayPrice, PlayTenPrice)
            .Gives(RankPoint);
        parts.Gifts(ConsumeGift).For(UNIT_Times, RankPoint).StatusIn(RewardStatus);
        parts.Heroes(ShopRewardItems).Called(TAB_Pets).For(UNIT_Spent, TotalConsumeGold);
    }
};
