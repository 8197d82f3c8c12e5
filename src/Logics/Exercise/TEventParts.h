#pragma once

#include "Logics/Exercise/Boxes.h"
#include "Logics/Exercise/TBaseActiveDatas.h"

// Parts that many events have in the same form.

// Something that can be done Count times more,
class TCountedPart : public TBaseActivity {
public:
    qint32 Count = 0;

    bool CanCollect() override { return Count > 0; }

    void Parts(TEventParts& parts) override {
        parts.Draw(Inventories).Called(FTab).Free(Count).Costs(PlayPrice, PlayTenPrice).Gives(RankPoint);
    }

protected:
    TEventPart::TTab FTab = TAB_Usual;
};

// with boxes to open,
class TBoxesPart : public TCountedPart {
public:
    TBoxes BoxList;

    bool CanCollect() override { return Boxes::Any(BoxList) || TCountedPart::CanCollect(); }

    void Parts(TEventParts& parts) override {
        TCountedPart::Parts(parts);
        parts.Gifts(BoxList).For(UNIT_Points, RankPoint);
    }
};

// and with heroes to win.
class THeroesPart : public TBoxesPart {
public:
    THeroesPart() { FTab = TAB_Recruit; }
    TBoxes HeroList;

    bool CanCollect() override { return Boxes::Any(HeroList) || TBoxesPart::CanCollect(); }

    void Parts(TEventParts& parts) override {
        TBoxesPart::Parts(parts);
        parts.Heroes(HeroList).For(UNIT_Points, RankPoint);
    }
};

// A reward for those who come every day.
class TSignPart : public TBaseActivity {
public:
    qint32 SignStatus = 0;
    TBoxes DayList;
    qint32 CurDay = 0; // from 0

    bool CanCollect() override { return SignStatus == STATUS_CANGET; }

    void Parts(TEventParts& parts) override { parts.Signs(DayList, CurDay, SignStatus).Costs(PlayPrice); }
};

// A gift to be taken Count times more.
class TGiftPart : public TBaseActivity {
public:
    Ref<TBaseBox> Gift;

    bool CanCollect() override { return Boxes::AnyCount({Gift}); }

    void Parts(TEventParts& parts) override { parts.Gifts(Gift).Counted().Called(TAB_Daily); }
};

// The same beside the tasks that events share.
class TTaskGiftPart : public TGiftPart {
public:
    bool CanCollect() override;

    void Parts(TEventParts& parts) override {
        TGiftPart::Parts(parts);
        parts.SharedTasks();
    }
};

// Gifts for a score, and for recharging.
class TRechargePart : public TBaseActivity {
public:
    qint32 ScoreA = 0;
    TBoxes Gift; // each to be taken Count times more
    TBoxes RechargeList;

    bool CanCollect() override { return ScoreA > 0 || Boxes::AnyCount(Gift) || Boxes::Any(RechargeList); }

    void Parts(TEventParts& parts) override {
        parts.Draw(Inventories).Called(TAB_Surprises).Free(ScoreA).Costs(PlayPrice, PlayTenPrice);
        parts.Gifts(Gift).Counted().Called(TAB_Offer);
        parts.Gifts(RechargeList).For(UNIT_Recharged, TotalRechargeGold);
    }
};
