#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// Big boxes to buy. Whoever buys one often opens the small ones under it.
class TTreasureBox : public TBaseActivity {
public:
    static constexpr qint32 BOX_COUNT = 3; // small ones under each big one

    qint32 TotalCount = 0, MaxCount = 0;
    TBoxes BigBoxVect;
    TBoxes SmallBoxVect; // for the BuyCount of their big one
    TBoxes BarBoxVect;   // for the total

    void ChangeStatus() override;
    bool CanCollect() override;
    void ChangeBoxStatus() { ChangeStatus(); }
    bool CheckBoxStatus() { return CanCollect(); }
};
