#pragma once

#include "Platform/Display/Container.h"

// A list that scrolls within a clip: with the wheel, or as the pointer drags it. The clip's width is the list's.
//
//     FList = Create<TScrollNobar>(skin.Clip("mc_list"), 380, 10, 15, 3);
//     FList->AddItem(box);
class TScrollNobar : public DisplayContainer {
public:
    static constexpr double STEP_Default = 30;

    // It is `height` high. The wheel moves it by `step`.
    void Construct(DisplayContainer* list, double height, double columnGap = 0, double rowGap = 0, int columns = 1,
                   double step = STEP_Default);

    // An item that stands at its own origin is placed behind the others, row by row. Others stay where they are.
    void AddItem(DisplayNode* item);
    void Clear(); // what comes next starts where the player was: SetPosition(0) if it is something else

    double Position() const { return FPosition; } // of the top, from 0
    void SetPosition(double position);
    double PositionMax() const;
    double ViewWidth() const;
    double ViewHeight() const { return FHeight; }

protected:
    virtual void ViewChanged() {} // its position, or what there is to scroll
    void Scroll(int steps) { SetPosition(FPosition + steps * FStep); }

private:
    void ShowView();
    void ListOnWheel(PointerEvent& event);
    void ListOnDown(PointerEvent& event);
    void StageOnMove(PointerEvent& event);
    void StageOnUp();
    void ListOnClick(Event& event);

    DisplayContainer* FItems = nullptr;
    std::vector<Weak<DisplayNode>> FPlaced; // by the list
    double FWidth = 0, FHeight = 0, FColumnGap = 0, FRowGap = 0, FStep = 0;
    int FColumns = 1;
    double FPosition = 0, FWanted = 0;       // where it is, and was before the list was emptied
    double FDragFrom = 0, FDragPosition = 0; // where the pointer went down, and the list's position then
    bool FDragged = false;
};
