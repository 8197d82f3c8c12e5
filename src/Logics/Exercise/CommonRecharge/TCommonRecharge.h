#pragma once

#include "Logics/Exercise/EventLists.h"
#include "Logics/Exercise/TBaseActivity.h"

// What a player gets for the gold that he buys while it lasts, for one purchase or for all together. There can be seven
// of them, each with an icon of its own; here is the one that the server has told of last.
class TCommonRecharge : public TBaseActivity {
public:
    static constexpr qint32 ACTIVITY_ID_1 = 1, ACTIVITY_ID_7 = 7; // Identify, with all between

    QString GotoURL; // where one can read more
    TDescription Title, Rate;
    qint32 PicID = 0;
    qint32 Gold = 0; // that he has bought so far
    QList<qint32> TabID;
    TBoxes SingleInventories;     // for a purchase between Min and Max
    TBoxes AccumulateInventories; // for Price in all
    qint32 ChangeTabIndex = 0;    // what the window shows: TAB_*
    enum : qint32 { TAB_Introduce, TAB_Single, TAB_Accumulate };

    template <class V> void Fields(V& v) {
        using Single = CountedFields<quint16, &TBaseBox::Min, &TBaseBox::Max, &TBaseBox::Inventories>;
        using Accumulate = CountedFields<quint16, &TBaseBox::Price, &TBaseBox::Inventories>;
        v("BeginTime", BeginTime)("EndTime", EndTime)("Rate", Rate)("GotoURL", GotoURL)("Title", Title);
        v("PicID", PicID)("Identify", Identify)("Gold", Gold)("TabID", As<Counted<quint16>>(TabID));
        v("SingleInventories", As<Single>(SingleInventories));
        v("AccumulateInventories", As<Accumulate>(AccumulateInventories));
    }
};
