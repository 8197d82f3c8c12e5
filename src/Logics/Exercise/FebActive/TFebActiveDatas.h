#pragma once

#include "Logics/Exercise/TBaseActiveDatas.h"

// The event of February: gifts for coming,
class TFebActive1 : public TBaseActivity {
public:
    Ref<TBaseBox> DailyGift;
    TBoxes DailyBox, LoginGift, SpecialGift;

    bool CanCollect() override;
};

class TFebActive2 : public TBaseActivity {};

// and firecrackers.
class TFebActive3 : public TBaseActivity {
public:
    qint32 ScoreA = 0;
    qint32 FirecrackerTime = 0; // after it the next one can be lit; server time

    bool CanCollect() override;
};

class TFebActiveDatas : public TActiveDatas<TFebActive1, TFebActive2, TFebActive3> {
public:
    void InitDescListNew() { // once
        if (DescListNew.value(0).isEmpty()) TActiveDatas::InitDescListNew();
    }
};
