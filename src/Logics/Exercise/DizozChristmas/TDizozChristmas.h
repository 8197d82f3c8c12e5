#pragma once

#include "Logics/Exercise/TDessertHouseTask.h"

// One task, and a gift for it.
class TDizozChristmas : public TBaseActivity {
public:
    qint32 GameStatus = 0;
    qint32 NextTime = 0; // server time
    Ref<TDessertHouseTask> ActivityTask;
    Ref<TBaseBox> Gift;

    bool CanCollect() override { return false; } // its button never glows
    void Parts(TEventParts& parts) override {
        parts.Gifts(Gift).Counted().Called(TAB_Daily);
        parts.SharedTasks();
    }
};
