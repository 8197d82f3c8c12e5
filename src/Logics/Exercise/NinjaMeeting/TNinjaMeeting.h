#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// Heroes and boxes for a score; gold makes up for what is missing of it.
class TNinjaMeeting : public TBaseActivity {
public:
    TBoxes HeroList, BoxList;
    qint32 Score = 0, Money = 0, Rate = 0;

    bool IsMoneyEnough(qint32 price) const;

    void Parts(TEventParts& parts) override {
        parts.Draw(Inventories).Free(PlayFree).Costs(PlayPrice, PlayTenPrice).Gives(Score);
        parts.Heroes(HeroList).For(UNIT_Points, Score);
        parts.Shop(BoxList).For(UNIT_Points, Score).OrGold();
    }
};
