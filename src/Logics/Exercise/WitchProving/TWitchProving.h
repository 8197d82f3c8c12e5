#pragma once

#include "Logics/Exercise/Boxes.h"

// Fires to put out for a score, which fills a bar of levels.
class TWitchProving : public TBaseActivity {
public:
    Ref<TBaseBox> Pet = Create<TBaseBox>(), PetReward = Create<TBaseBox>();
    Ref<TBaseBox> BarGift = Create<TBaseBox>(); // the score for each level in its ExchangeVect
    QList<qint32> Fires;
    TInventories ShowItems;
    qint32 LotteryCount = 0;
    Ref<TBaseBox> RechargeGift = Create<TBaseBox>();
    qint32 Score = 0;
    qint32 ReturnGold = 0;

    qint32 NextNeedNum() const; // what the score lacks for the next level; 0: there is none
    qint32 CurLevel() const { return BarGift ? Boxes::Reached(BarGift->ExchangeVect, Score) : -1; } // -1: none yet

    bool CanCollect() override { return false; } // its button never glows
    void Parts(TEventParts& parts) override {
        parts.Board(ShowItems)
            .Called(TAB_Firecrackers)
            .Cells(Fires)
            .Free(LotteryCount)
            .Costs(PlayPrice, PlayTenPrice)
            .Gives(Score);
        parts.Heroes(Pet).Called(TAB_Pets).For(UNIT_Points, Score);
        parts.Gifts(RechargeGift).For(UNIT_Recharged, TotalRechargeGold);
    }
};
