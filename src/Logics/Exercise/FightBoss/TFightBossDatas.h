#pragma once

#include "Logics/Exercise/TEventParts.h"

// A boss to fight,
class TFightBoss : public TBaseActivity {
public:
    qint32 FreeCount = 0, LimitCount = 0; // free fights, of the fights that are left
    TBoxes BoxList, GiftList;
    TBoxes HeroList; // the first one can be won

    bool CanCollect() override {
        return (FreeCount > 0 && LimitCount > 0) || Boxes::Any(BoxList) || Boxes::Any(GiftList) ||
               Boxes::CanGet(HeroList.value(0));
    }

    void Parts(TEventParts& parts) override {
        parts.Draw(Inventories)
            .Called(TAB_Boss)
            .Free(FreeCount)
            .Left(LimitCount)
            .Costs(PlayPrice, PlayTenPrice)
            .Gives(RankPoint);
        parts.Gifts(BoxList).For(UNIT_Points, RankPoint);
        parts.Gifts(GiftList).Called(TAB_Daily);
        parts.Heroes(HeroList).For(UNIT_Points, RankPoint);
    }
};

// and cannons to fire at it.
class TFightPoint : public TBaseActivity {
public:
    TBoxes CannonList; // each to be fired Count times more

    bool CanCollect() override { return Boxes::AnyCount(CannonList); }

    void Parts(TEventParts& parts) override { parts.Gifts(CannonList).Counted().Called(TAB_Cannons); }
};

class TFightBossDatas : public TActiveDatas<TFightBoss, TFightPoint> {};
