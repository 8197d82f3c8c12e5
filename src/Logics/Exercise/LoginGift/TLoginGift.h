/*
 * Shows a list of days to sign, gifts that follow from it, and a fund for sale.
 */
#pragma once

#include "Logics/Exercise/TBaseActivity.h"

class TLoginGift : public TBaseActivity {
public:
    qint32 SignStatus = 0, SignPrice = 0;
    qint32 CurSign = 0, MaxSign = 0;
    Ref<TBaseBox> Fund;
    TBoxes SignList, Itemlist;

    bool CanCollect() override { return false; } // its button never glows
    void Parts(TEventParts& parts) override {
        parts.Signs(SignList, CurSign, SignStatus).Costs(SignPrice).Gives(RankPoint);
        // The same RankPoint that signing gives is measured here, counted in days.
        parts.Gifts(Itemlist).For(UNIT_Days, RankPoint);
        parts.Shop(Fund).Called(TAB_Fund);
    }
};
