#pragma once

#include "Logics/Exercise/TBaseActiveDatas.h"

// Christmas of 2015. Of its parts only the second one calls for the player.
class TChristmas1_2015 : public TBaseActivity {
public:
    void Parts(TEventParts& parts) override { parts.Game(*this).Called(TAB_Socks); }
};

class TChristmas2_2015 : public TBaseActivity {
public:
    TBoxes WaterList; // the second one is free, Time times

    bool CanCollect() override {
        const auto water = WaterList.value(1);
        return water && water->Time > 0;
    }

    void Parts(TEventParts& parts) override { parts.Shop(WaterList).Called(TAB_Tree); }
};

class TChristmas3_2015 : public TBaseActivity {
public:
    void Parts(TEventParts& parts) override { parts.Gifts(ConsumeGift).For(UNIT_Spent, TotalConsumeGold); }
};
class TChristmas4_2015 : public TBaseActivity {
public:
    void Parts(TEventParts& parts) override { parts.Ranking(*this); }
};

class TChristmasDatas_2015
    : public TActiveDatas<TChristmas1_2015, TChristmas2_2015, TChristmas3_2015, TChristmas4_2015> {};
