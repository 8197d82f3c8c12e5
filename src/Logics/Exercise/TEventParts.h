#pragma once

#include "Logics/Exercise/Boxes.h"
#include "Logics/Exercise/TBaseActiveDatas.h"

// Parts that many events have in the same form.

// Something that can be done Count times more,
class TCountedPart : public TBaseActivity {
public:
    qint32 Count = 0;

    bool CanCollect() override { return Count > 0; }
};

// with boxes to open,
class TBoxesPart : public TCountedPart {
public:
    TBoxes BoxList;

    bool CanCollect() override { return Boxes::Any(BoxList) || TCountedPart::CanCollect(); }
};

// and with heroes to win.
class THeroesPart : public TBoxesPart {
public:
    TBoxes HeroList;

    bool CanCollect() override { return Boxes::Any(HeroList) || TBoxesPart::CanCollect(); }
};

// A reward for those who come every day.
class TSignPart : public TBaseActivity {
public:
    qint32 SignStatus = 0;

    bool CanCollect() override { return SignStatus == STATUS_CANGET; }
};

// A gift to be taken Count times more.
class TGiftPart : public TBaseActivity {
public:
    Ref<TBaseBox> Gift;

    bool CanCollect() override { return Boxes::AnyCount({Gift}); }
};

// The same beside the tasks that events share.
class TTaskGiftPart : public TGiftPart {
public:
    bool CanCollect() override;
};

// Gifts for a score, and for recharging.
class TRechargePart : public TBaseActivity {
public:
    qint32 ScoreA = 0;
    TBoxes Gift; // each to be taken Count times more
    TBoxes RechargeList;

    bool CanCollect() override { return ScoreA > 0 || Boxes::AnyCount(Gift) || Boxes::Any(RechargeList); }
};
