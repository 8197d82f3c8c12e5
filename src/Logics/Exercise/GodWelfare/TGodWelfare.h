#pragma once

#include "Logics/Exercise/Boxes.h"

// Groups of boxes, each open from a total of gold spent on.
class TGodWelfare : public TBaseActivity {
public:
    static constexpr qint32 REFRESH_DAILY = 1; // ActType

    qint32 ConsumeGold = 0; // for the boxes of open groups
    qint32 ActType = 0;
    qint32 NextTime = 0; // server time
    QList<TBaseBoxes> ReturnList;

    void ChangeStatus() override {
        for (const auto& group : ReturnList)
            if (TotalConsumeGold >= group.Price) Boxes::Unlock(group.Items, ConsumeGold);
    }

    bool CanCollect() override { return false; } // its button never glows
    void Parts(TEventParts& parts) override {
        parts.Gifts(ConsumeGift).For(UNIT_Spent, TotalConsumeGold);
        parts.Shop(ShopExchangeItems).NewGoods(NextTime, PlayPrice);
    }
};
