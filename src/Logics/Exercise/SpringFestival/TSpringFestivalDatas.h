/*
 * Splits the spring festival into four activities under one TActiveDatas. Fireworks and fish lay
 * out their own parts, while the drum and the collection rely on their base classes.
 */
#pragma once

#include "Logics/Exercise/TEventParts.h"

// The spring festival: fireworks,
class TSpringFestivalFireworks : public TBaseActivity {
public:
    TBoxes BoxList, FishList;
    qint32 FireworkStatus = 0;

    bool CanCollect() override {
        // The firework's reward has no box, so its status is compared directly.
        return Boxes::Any(BoxList) || Boxes::Any(FishList) || FireworkStatus == STATUS_CANGET;
    }

    void Parts(TEventParts& parts) override {
        // RankPoint is what a draw gives and also the progress of BoxList below, there counted as
        // times.
        parts.Draw(Inventories).Called(TAB_Firecrackers).Free(PlayFree).Costs(PlayPrice, PlayTenPrice).Gives(RankPoint);
        parts.Gifts(BoxList).For(UNIT_Times, RankPoint);
        parts.Gifts(FishList).Called(TAB_Daily);
        parts.Reward(FireworkStatus).Called(TAB_Hot);
    }
};

// fish to catch, each of them a TFish,
class TSpringFestivalFish : public TBoxesPart {
public:
    void Parts(TEventParts& parts) override {
        parts.Fish(Inventories).Free(Count).Costs(PlayPrice).Gives(RankPoint);
        parts.Gifts(BoxList).For(UNIT_Points, RankPoint);
    }
};

// a drum,
class TSpringFestivalTaiko : public THeroesPart {
public:
    // Only the tab is set here; the rest comes from THeroesPart.
    TSpringFestivalTaiko() { FTab = TAB_Drum; }
};

// and a collection.
class TSpringFestivalCollect : public TCountedPart {};

class TSpringFestivalDatas
    : public TActiveDatas<TSpringFestivalFireworks, TSpringFestivalFish, TSpringFestivalTaiko, TSpringFestivalCollect> {
};
