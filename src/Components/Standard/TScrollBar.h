#pragma once

#include "Components/Standard/TScrollNobar.h"

// A list with a scroll bar at its right, outside of the clip's width. The bar shows when there is something to scroll.
//
//     FList = Create<TScrollBar>(skin.Clip("mc_list"), 348);
//
// Looks that have a bar of their own, in its place, hand it over.
class TScrollBar : public TScrollNobar {
public:
    void Construct(DisplayContainer* list, double height, double gap = 0, double step = STEP_Default,
                   DisplayContainer* bar = nullptr);

protected:
    void ViewChanged() override;

private:
    double ThumbWay() const; // how far the thumb can go
    void ButtonUpOnClick() { Scroll(-1); }
    void ButtonDownOnClick() { Scroll(1); }
    void ThumbOnDown(PointerEvent& event);
    void ThumbOnMove(PointerEvent& event);
    void ThumbOnUp();

    DisplayContainer* FBar = nullptr;
    bool FBarStays = false;
    Ptr<DisplayNode> FThumb;
    double FThumbFrom = 0; // where on the thumb the pointer holds it
};
