#pragma once

#include "Logics/Exercise/TEventParts.h"

// Christmas: a reward for each day,
class TChristmasSign : public TBaseActivity {
public:
    qint32 CurStatus = 0;

    bool CanCollect() override { return CurStatus == STATUS_CANGET; }
};

// a collection,
class TChristmasCollect : public TBaseActivity {
public:
    qint32 Status = 0;
    TBoxes BoxList;

    bool CanCollect() override { return Status == STATUS_CANGET || Boxes::Any(BoxList); }
};

// coloured eggs,
class TChristmasColorEgg : public TChristmasCollect {};

// a ranking,
class TChristmasRank : public TBaseActivity {
public:
    TBoxes BoxList, HeroList;

    bool CanCollect() override { return Boxes::Any(BoxList) || Boxes::Any(HeroList); }
};

// and a sock.
class TChristmasSock : public TBaseActivity {};

class TChristmasDatas
    : public TActiveDatas<TChristmasSign, TChristmasCollect, TChristmasColorEgg, TChristmasRank, TChristmasSock> {};
