#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// Bosses to shoot at with cannons.
class TExorcism : public TBaseActivity {
public:
    qint32 MyScore = 0, ScorePrice = 0;
    TBoxes BossList; // with their strength: Min is left of Max
    qint32 BossIndex = 0;
    TBoxes CannonList;
    qint32 BallIndex = 0;
    TBoxes KillBox;
    qint32 ConsumeScore = 0;
    TBoxes RechargeList; // for that score
    TInventories ShowItems;

    void ChangeStatus() override;
    bool CanCollect() override;
    void Reset();               // a boss that was beaten stands up again
    qint32 GetCurIndex() const; // of RechargeList, the first one not yet collected, or the last; -1: it is empty

    void Parts(TEventParts& parts) override {
        parts.Draw(ShowItems)
            .Called(TAB_Boss)
            .Free(PlayFree)
            .Costs(ScorePrice, PlayTenPrice)
            .Gives(ConsumeScore, ShopExchangePoint);
        parts.Gifts(RechargeList).For(UNIT_Points, ConsumeScore);
        parts.Shop(ShopExchangeItems).For(UNIT_Points, ShopExchangePoint);
        parts.Gifts(ShopRewardItems).Called(TAB_Hot).For(UNIT_Points, ShopExchangePoint);
    }
};
