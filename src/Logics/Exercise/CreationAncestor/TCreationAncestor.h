#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// A way of boxes across a map, to be opened for gold.
class TCreationAncestor : public TBaseActivity {
public:
    qint32 Score = 0;
    qint32 MapIndex = 0;
    Ref<TBaseBox> ServerBox = Create<TBaseBox>(); // of the whole server; opens when its CurPrice is down to 0
    TBoxes BoxList;                               // along the way
    QList<qint32> PriceList;                      // of each
    qint32 MaxStep = 0;                           // how far the player has come: ten steps for each box
    qint32 NeedGold = 0;
    qint32 Price1 = 0, Price5 = 0; // for one, and for five
    qint32 FreeCount = 0;

    void ChangeStatus() override;
    qint32 OpenGold(qint32 last) const; // for all boxes still closed up to that one

    bool CanCollect() override { return false; } // its button never glows
    void Parts(TEventParts& parts) override {
        parts.Draw(Inventories).Called(TAB_Way).Free(FreeCount).Costs(Price1, Price5).Gives(MaxStep);
        parts.Gifts(BoxList).For(UNIT_Times, MaxStep);
        parts.Gifts(ServerBox).For(UNIT_Server, Score);
    }

private:
    static constexpr qint32 BOX_STEPS = 10;
};
