#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// Scratch cards of three kinds, for points that come with the gold spent.
class TGuaGuaLe : public TBaseActivity {
public:
    static constexpr qint32 BOX_TYPE = 3;     // kinds
    static constexpr qint32 REWARD_COUNT = 9; // cells of a card

    qint32 Point = 0, CurGold = 0;
    qint32 FreePoint = 0, FreePointStatus = 0;
    qint32 PointRate = 0, GoldRate = 0;
    QList<qint32> CreditRegion, PointRegion, PointStatus; // for each step the gold, the points, and are they claimed?
    TBoxes BoxVect = TBoxes(BOX_TYPE);                    // the prizes of each kind of card
    QList<qint32> CellList;                               // of the card: what each cell held, 0 while it is covered

    qint32 GetCurIndex() const; // the first step not yet claimed; after the last one: their number
    void ChangeStatus() override;
    bool CanCollect() override { return FreePointStatus == STATUS_CANGET || PointStatus.contains(STATUS_CANGET); }
    bool CheckEffect() { return CanCollect(); }

    // The prizes of a card as it is uncovered: the one that was won lies where the player has scratched, the others
    // anywhere. Nothing when there is no such card or cell.
    TInventories GetShowInventories(qint32 kind, qint32 reward, qint32 chosen) const;

    void Parts(TEventParts& parts) override {
        parts.Board(Inventories)
            .Called(TAB_Scratch)
            .Cells(CellList)
            .Free(FreePoint)
            .Costs(GoldRate, PlayTenPrice)
            .Gives(Point);
        parts.Gifts(ConsumeGift).For(UNIT_Spent, CurGold).StatusIn(PointStatus, CreditRegion);
        parts.Reward(FreePointStatus).Called(TAB_Free);
        parts.Shop(ShopExchangeItems).For(UNIT_Points, Point);
    }
};
