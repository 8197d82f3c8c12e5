/*
 * Joins three tabs into one event: a game, gifts for gold spent, and a ranking.
 */
#pragma once

#include "Logics/Exercise/TBaseActiveDatas.h"

// The event of January 2016, whose window lights the tabs itself.
class TJanActive1_2016 : public TBaseActivity {
public:
    void Parts(TEventParts& parts) override { parts.Game(*this); }
};
class TJanActive2_2016 : public TBaseActivity {
public:
    // Both the gifts and the sum they are measured by are inherited, so this tab keeps no state of
    // its own.
    void Parts(TEventParts& parts) override { parts.Gifts(ConsumeGift).For(UNIT_Spent, TotalConsumeGold); }
};
class TJanActive3_2016 : public TBaseActivity {
public:
    void Parts(TEventParts& parts) override { parts.Ranking(*this); }
};

class TJanActiveDatas_2016 : public TActiveDatas<TJanActive1_2016, TJanActive2_2016, TJanActive3_2016> {};
