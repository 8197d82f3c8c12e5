/*
 * Describes the three events of February and bundles them in TFebActiveDatas. In each event Parts
 * names the lists to show with their tabs and counters, while CanCollect, where it is overridden,
 * looks at the state of the same fields.
 */
#pragma once

#include "Logics/Exercise/TBaseActiveDatas.h"

// The event of February: gifts for coming,
class TFebActive1 : public TBaseActivity {
public:
    Ref<TBaseBox> DailyGift;
    TBoxes DailyBox, LoginGift, SpecialGift;

    bool CanCollect() override;

    void Parts(TEventParts& parts) override {
        parts.Gifts(DailyGift).Called(TAB_Welcome);
        parts.Gifts(DailyBox).Called(TAB_Daily);
        parts.Gifts(LoginGift).For(UNIT_Days, RankPoint);
        parts.Gifts(SpecialGift).For(UNIT_Recharged, TotalRechargeGold);
    }
};

class TFebActive2 : public TBaseActivity {
public:
    void Parts(TEventParts& parts) override { parts.Game(*this); }
};

// and firecrackers.
class TFebActive3 : public TBaseActivity {
public:
    qint32 ScoreA = 0;
    qint32 FirecrackerTime = 0; // after it the next one can be lit; server time

    bool CanCollect() override;

    void Parts(TEventParts& parts) override {
        // A turn can be free in two ways, by a count left in ScoreA or by the clock once
        // FirecrackerTime has passed.
        parts.Draw(Inventories)
            .Called(TAB_Firecrackers)
            .Free(ScoreA)
            .FreeFrom(FirecrackerTime)
            .Costs(PlayPrice, PlayTenPrice);
        parts.SharedTasks();
    }
};

class TFebActiveDatas : public TActiveDatas<TFebActive1, TFebActive2, TFebActive3> {
public:
    void InitDescListNew() { // once
        // The first text serves as the mark that the list is filled. value(0) gives an empty text
        // for an empty list, so the first call needs no check of the size.
        if (DescListNew.value(0).isEmpty()) TActiveDatas::InitDescListNew();
    }
};
