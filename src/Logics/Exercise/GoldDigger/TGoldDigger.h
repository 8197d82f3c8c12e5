#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// A way of boxes, and a pool of gold.
class TGoldDigger : public TBaseActivity {
public:
    qint32 ReturnType = 0;
    qint32 CurIndex = 0; // where the player stands
    qint32 PoolGold = 0;
    TBoxes BoxList;
    Ref<TBaseBox> Gift;
    QList<Ref<TLotteryNews>> NewsList;

    bool CanCollect() override { return false; } // its button never glows
    void Parts(TEventParts& parts) override {
        parts.Draw(Inventories).Called(TAB_Way).Free(PlayFree).Costs(PlayPrice, PlayTenPrice).Gives(CurIndex);
        parts.Gifts(BoxList).For(UNIT_Times, CurIndex);
        parts.News(NewsList);
        parts.Gifts(Gift).Called(TAB_Daily);
    }
};
