#pragma once

#include "Logics/Exercise/TEventParts.h"
#include "Resources/Constants/CONST_NETWORK.h"

// The treasure event.
class TNinjaTreasure1 : public TSignPart {};

class TNinjaTreasure2 : public TBaseActivity {
public:
    TBoxes BoxList;

    bool CanCollect() override { return Boxes::Any(BoxList); }

    void Parts(TEventParts& parts) override {
        parts.Gifts(BoxList).For(UNIT_Recharged, TotalRechargeGold);
        parts.News(LogList).Loads(CONST_NETWORK::PACKETID_CS_ActivityThird_LoadLogReq);
    }
};

class TNinjaTreasure5 : public THeroesPart {};
class TNinjaTreasure6 : public TCountedPart {};

class TNinjaTreasureDatas : public TActiveDatas<TNinjaTreasure1, TNinjaTreasure2, TNinjaTreasure5, TNinjaTreasure6> {};

// A hunt, which is not among the event's parts at present.
class TNinjaTreasure3 : public TBaseActivity {
public:
    TBoxes ArrestCountReward, RewardList;
    TBoxes OpenBoxReward; // each at Max opened boxes, of which there are Min
    TBoxes SpecialReward; // the first one

    bool CanCollect() override;
};
