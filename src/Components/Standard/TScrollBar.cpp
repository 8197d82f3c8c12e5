/*
 * Adds a thumb and two buttons to a scrolling list, and keeps the thumb and the base's position in
 * step. Changes of the view arrive in ViewChanged, which places the thumb; a drag goes the other
 * way, from the pointer through ThumbOnMove to SetPosition. During a drag the move and up handlers
 * sit on the stage, so it goes on when the pointer leaves the thumb.
 */
#include "Components/Standard/TScrollBar.h"

#include "Foundation/Utilities/TUtilityReflection.h"
#include "Platform/Display/Stage.h"
#include "Utilities/Skin.h"

namespace {
constexpr double SIZE_Button = 16, SIZE_Gap = 2;
}

void TScrollBar::Construct(DisplayContainer* list, double height, double gap, double step, DisplayContainer* own) {
    TScrollNobar::Construct(list, height, 0, gap, 1, step);
    FBarStays = own;
    FBar = own;
    if (!own) {
        const auto bar = TUtilityReflection::CreateDisplayObjectInstance(u"MC_ScrollList"_s);
        if (!bar) return; // the wheel will do
        AddChild(bar);
        FBar = &dynamic_cast<DisplayContainer&>(*bar);
    }
    const Skin skin(FBar, this);
    skin.Clip(u"MC_Track"_s)->SetHeight(height - 2 * (SIZE_Button - 6));
    skin.Button<&TScrollBar::ButtonUpOnClick>(u"BTN_Up"_s);
    skin.Button<&TScrollBar::ButtonDownOnClick>(u"BTN_Down"_s);
    skin.Clip(u"BTN_Down"_s)->SetY(height - SIZE_Button);
    FThumb = skin.Clip(u"MC_Thumb"_s);
    FThumb->SetButtonMode(true);
    FThumb->On<&TScrollBar::ThumbOnDown>(Pointer::Down, this);
    ViewChanged();
}

// What is left of the height between the buttons once the thumb is in it: 348 high with a thumb of
// 40 gives 276.
double TScrollBar::ThumbWay() const { return ViewHeight() - 2 * SIZE_Button - FThumb->Height(); }

void TScrollBar::ViewChanged() {
    // No thumb means that no bar could be made, or that Construct isn't that far yet.
    if (!FThumb) return;
    FBar->SetVisible(PositionMax() > 0);
    if (!FBarStays) FBar->SetX(ViewWidth() + SIZE_Gap);
    // Halfway through the list, with a way of 276, the thumb stands at 16 + 138 = 154. The check
    // avoids a division by zero when everything fits.
    FThumb->SetY(SIZE_Button + (PositionMax() > 0 ? Position() / PositionMax() * ThumbWay() : 0));
}

void TScrollBar::ThumbOnDown(PointerEvent& event) {
    // Remembers where the thumb was caught, so it doesn't jump to the pointer on the first move.
    FThumbFrom = FromStage(event.StagePoint).y() - FThumb->Y();
    GetStage()->On<&TScrollBar::ThumbOnMove>(Pointer::Move, this);
    GetStage()->On<&TScrollBar::ThumbOnUp>(Pointer::Up, this);
}

void TScrollBar::ThumbOnMove(PointerEvent& event) {
    const double at = FromStage(event.StagePoint).y() - FThumbFrom - SIZE_Button;
    // The reverse of ViewChanged: 138 of 276 is half of the maximum. At least 1 is divided by, for
    // a thumb that fills its way.
    SetPosition(at / std::max(1.0, ThumbWay()) * PositionMax());
}

void TScrollBar::ThumbOnUp() {
    Stage::Main().Off<&TScrollBar::ThumbOnMove>(Pointer::Move, this);
    Stage::Main().Off<&TScrollBar::ThumbOnUp>(Pointer::Up, this);
}
