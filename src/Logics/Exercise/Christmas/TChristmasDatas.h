/*
 * Splits Christmas into parts with a state of their own, which TChristmasDatas binds together. In
 * each part, Parts describes the tabs from its fields, and CanCollect, where a part has one, tells
 * from the statuses whether a reward waits. The eggs build on the collection and share its reward
 * and boxes.
 */
#pragma once

#include "Logics/Exercise/TEventParts.h"

// Christmas: a reward for each day,
class TChristmasSign : public TBaseActivity {
public:
    // One status for the calendar as a whole; CanCollect reads this and not the boxes in DayList.
    qint32 CurStatus = 0;
    TBoxes DayList;
    qint32 CurDay = 0; // from 0

    bool CanCollect() override { return CurStatus == STATUS_CANGET; }

    void Parts(TEventParts& parts) override { parts.Signs(DayList, CurDay, CurStatus).Costs(PlayPrice); }
};

// a collection,
class TChristmasCollect : public TBaseActivity {
public:
    // Of the daily reward, which has no box and so isn't covered by Boxes::Any.
    qint32 Status = 0;
    TBoxes BoxList;

    bool CanCollect() override { return Status == STATUS_CANGET || Boxes::Any(BoxList); }

    void Parts(TEventParts& parts) override {
        parts.Shop(ShopExchangeItems).Gives(RankPoint);
        parts.Gifts(BoxList).For(UNIT_Times, RankPoint);
        parts.Reward(Status).Called(TAB_Daily);
    }
};

// coloured eggs,
class TChristmasColorEgg : public TChristmasCollect {
public:
    // Replaces the tabs of TChristmasCollect instead of adding to them: a draw stands in for the
    // shop, and the boxes go by points, not times. CanCollect stays inherited, so Status and
    // BoxList must keep their meaning for both.
    void Parts(TEventParts& parts) override {
        parts.Draw(Inventories).Called(TAB_Eggs).Free(PlayFree).Costs(PlayPrice, PlayTenPrice).Gives(RankPoint);
        parts.Gifts(BoxList).For(UNIT_Points, RankPoint);
        parts.Reward(Status).Called(TAB_Daily);
    }
};

// a ranking,
class TChristmasRank : public TBaseActivity {
public:
    TBoxes BoxList, HeroList;

    bool CanCollect() override { return Boxes::Any(BoxList) || Boxes::Any(HeroList); }

    void Parts(TEventParts& parts) override {
        parts.Ranking(*this);
        // Boxes and heroes go by the same gold spent but are collected separately.
        parts.Gifts(BoxList).For(UNIT_Spent, TotalConsumeGold);
        parts.Heroes(HeroList).For(UNIT_Spent, TotalConsumeGold);
    }
};

// and a sock.
class TChristmasSock : public TBaseActivity {
public:
    void Parts(TEventParts& parts) override { parts.Game(*this).Called(TAB_Socks); }
};

class TChristmasDatas
    : public TActiveDatas<TChristmasSign, TChristmasCollect, TChristmasColorEgg, TChristmasRank, TChristmasSock> {};
