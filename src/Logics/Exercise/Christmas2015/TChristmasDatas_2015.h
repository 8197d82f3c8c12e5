#pragma once

#include "Logics/Exercise/TBaseActiveDatas.h"

// Christmas of 2015. Of its parts only the second one calls for the player.
class TChristmas1_2015 : public TBaseActivity {};

class TChristmas2_2015 : public TBaseActivity {
public:
    TBoxes WaterList; // the second one lasts a Time

    bool CanCollect() override {
        const auto water = WaterList.value(1);
        return water && water->Time > 0;
    }
};

class TChristmas3_2015 : public TBaseActivity {};
class TChristmas4_2015 : public TBaseActivity {};

class TChristmasDatas_2015
    : public TActiveDatas<TChristmas1_2015, TChristmas2_2015, TChristmas3_2015, TChristmas4_2015> {};
