#pragma once

#include "Platform/Display/Node.h"
#include "Platform/Numbers.h"

// A bar that fills up to the right, by its own width or by that of the mask over it. It is full when it is bound.
//
//     FExperience.SetResource(skin.Clip("MC_Bar/MC_Mask"));
//     FExperience.Show(hero->Experience(), level->NeedExperience);
class TUIExperienceBar {
public:
    void SetResource(DisplayNode* bar) {
        FBar = bar;
        FScale = bar->ScaleX();
    }
    // Never more than full; 0 of 0 is empty.
    void Show(double value, double needed) { FBar->SetScaleX(FScale * Numbers::Share(value, needed)); }

private:
    Ptr<DisplayNode> FBar;
    double FScale = 1;
};
