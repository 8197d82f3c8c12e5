/*
 * Scrolls a column or grid of items by moving the scroll rectangle of FItems, the container that
 * holds them, over its content. The wheel, a drag, SetPosition, AddItem and Clear all end in
 * ShowView, which fits the wanted position to the present content and sets the rectangle anew. A
 * press on the items starts to listen on the stage, so that a drag goes on when the pointer leaves
 * the list, and the release ends that. The click that follows a drag is stopped before the items
 * get it.
 */
#include "Components/Standard/TScrollNobar.h"

#include "Platform/Display/Stage.h"

namespace {
constexpr double DRAG_Threshold = 6; // less is a click
}

void TScrollNobar::Construct(DisplayContainer* list, double height, double columnGap, double rowGap, int columns,
                             double step) {
    FWidth = list->OwnBounds().width();
    FHeight = height;
    FColumnGap = columnGap;
    FRowGap = rowGap;
    // AddItem takes a remainder by FColumns, so it must not be 0.
    FColumns = std::max(1, columns);
    FStep = step;
    const auto items = Create<DisplayContainer>();
    AddChild(items);
    FItems = items;
    list->AddChild(this);
    items->On<&TScrollNobar::ListOnWheel>(Pointer::Wheel, this);
    items->On<&TScrollNobar::ListOnDown>(Pointer::Down, this);
    // Capturing, this runs before the listeners of the items themselves and can still keep the
    // click from them.
    items->On<&TScrollNobar::ListOnClick>(Pointer::Click, this, {.Capture = true});
    ShowView();
}

void TScrollNobar::AddItem(DisplayNode* item) {
    if (item->X() == 0 && item->Y() == 0) {
        // With 3 columns the items 0, 3 and 6 begin a row. FPlaced counts only the items placed
        // here, not those that came with a position.
        const bool newRow = FPlaced.size() % FColumns == 0;
        // The first item stays at the origin, and so does one whose predecessor no longer exists.
        // A new row starts below the last item placed, not below the tallest of its row.
        if (const DisplayNode* last = FPlaced.empty() ? nullptr : FPlaced.back().Get())
            newRow ? item->Move(0, last->Y() + last->Height() + FRowGap)
                   : item->Move(last->X() + last->Width() + FColumnGap, last->Y());
        FPlaced.emplace_back(item);
    }
    FItems->AddChild(item);
    ShowView();
}

void TScrollNobar::Clear() {
    for (const auto& item : FPlaced)
        if (item) item->Move(0, 0); // it may come again, to another place
    FPlaced.clear();
    FItems->RemoveChildren();
    ShowView();
}

double TScrollNobar::ViewWidth() const { return FWidth > 0 ? FWidth : std::max(1.0, FItems->ContentBounds().right()); }

double TScrollNobar::PositionMax() const { return std::max(0.0, FItems->ContentBounds().bottom() - FHeight); }

void TScrollNobar::SetPosition(double position) {
    // An empty list has a maximum of 0, and clamping would lose the position. It is kept as given
    // until there are items to measure.
    FWanted = FItems->Count() > 0 ? std::clamp(position, 0.0, PositionMax()) : position;
    ShowView();
}

// The items lie on an unseen sheet, so that the pointer finds the list between them, too.
void TScrollNobar::ShowView() {
    FItems->Graphics().Clear();
    // FWanted itself stays, so a refilled list finds its place again. At a height of 380 and a
    // wanted 200, content down to 500 gives 120, and content down to 700 gives 200.
    FPosition = std::clamp(FWanted, 0.0, PositionMax());
    const QRectF view(0, FPosition, ViewWidth(), FHeight);
    FItems->Graphics().BeginFill(Qt::black, 0);
    FItems->Graphics().DrawRect(view.x(), view.y(), view.width(), view.height());
    FItems->Graphics().EndFill();
    FItems->SetScrollRect(view);
    ViewChanged();
}

void TScrollNobar::ListOnWheel(PointerEvent& event) { Scroll(-event.Delta); }

void TScrollNobar::ListOnDown(PointerEvent& event) {
    // Measured in the list's own coordinates, which stay put while FItems scrolls beneath them.
    FDragFrom = FromStage(event.StagePoint).y();
    FDragPosition = FPosition;
    FDragged = false;
    GetStage()->On<&TScrollNobar::StageOnMove>(Pointer::Move, this);
    GetStage()->On<&TScrollNobar::StageOnUp>(Pointer::Up, this);
}

void TScrollNobar::StageOnMove(PointerEvent& event) {
    if (!GetStage()) return;
    const double way = FDragFrom - FromStage(event.StagePoint).y();
    // A way of 6 is still a click, 7 is a drag. Once set, it holds until the next press, even if
    // the pointer comes back to where it started.
    if (std::abs(way) > DRAG_Threshold && PositionMax() > 0) FDragged = true;
    // The content follows the pointer: from 100 up to 60 the way is 40, and the position grows by
    // 40.
    if (FDragged) SetPosition(FDragPosition + way);
}

void TScrollNobar::StageOnUp() {
    // The list may have left the stage since the press, and GetStage() would then give null.
    Stage::Main().Off<&TScrollNobar::StageOnMove>(Pointer::Move, this);
    Stage::Main().Off<&TScrollNobar::StageOnUp>(Pointer::Up, this);
}

// What lay under the pointer was dragged, not chosen.
void TScrollNobar::ListOnClick(Event& event) {
    if (FDragged) event.StopNow();
}
