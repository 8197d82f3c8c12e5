#pragma once

#include "Logics/Exercise/TBaseActiveDatas.h"

// The event of October: boxes for the player, for all players together and for the shared tasks,
class TOctActive1 : public TBaseActivity {
public:
    TBoxes BoxList, ServerList;
    Ref<TBaseBox> BigBox;

    bool CanCollect() override;

    void Parts(TEventParts& parts) override {
        parts.Gifts(BoxList).For(UNIT_Spent, TotalConsumeGold);
        parts.Gifts(BigBox).Called(TAB_Daily);
        parts.Gifts(ServerList).For(UNIT_Server, RankPoint);
        parts.SharedTasks();
    }
};

// a cannon,
class TOctActive2 : public TBaseActivity {
public:
    Ref<TBaseBox> BigCannon; // loaded once its Min has come up to its Max

    bool CanCollect() override { return BigCannon && BigCannon->Min == BigCannon->Max; }

    void Parts(TEventParts& parts) override {
        parts.Game(*this).Called(TAB_Cannons);
        parts.Gifts(BigCannon).Called(TAB_Hot).Gathers(&TBaseBox::Min, &TBaseBox::Max);
    }
};

// and more.
class TOctActive3 : public TBaseActivity {
public:
    void Parts(TEventParts& parts) override { parts.Ranking(*this); }
};

class TOctActiveDatas : public TActiveDatas<TOctActive1, TOctActive2, TOctActive3> {};
