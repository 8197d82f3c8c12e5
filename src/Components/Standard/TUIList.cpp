/*
 * Fills rows with entries, in one of two ways. With a scroll bar, each entry gets a new row made
 * from FLooks; with a pager, the rows of the clip are used again for each page. Refresh does both
 * and calls FFill for each entry shown, with a Row through which the filler adds items, heroes and
 * buttons. What a Row creates is kept in FMade and discarded at the next Refresh. Clicks come to
 * ButtonOnClick, which finds their action in FClicks.
 */
#include "Components/Standard/TUIList.h"

#include "Components/Standard/TUIHero.h"
#include "Components/Standard/TUIItemPages.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Platform/Display/Stage.h"

namespace {
constexpr qint64 TIME_Press = 50; // ms

// The first three of a ranking have medals of their own, all others the last frame.
void ShowPlace(const DisplayContainer& row) {
    const auto medal = row.PartAs<TimelineClip>(u"MC_Place");
    const auto rank = row.PartAs<TextField>(u"TF_Rank");
    if (!medal || !rank) return;
    // Text that is not a number gives 0, and so the last frame.
    const int place = rank->Text().toInt();
    medal->GoToAndStop(place >= 1 && place <= 3 ? place : 4);
}
} // namespace

void TUIList::Construct(TUIComponent* owner, DisplayContainer* clip, const QString& looks, double height, double gap) {
    TUIComponent::Construct(owner);
    FList = Create<TScrollBar>(clip, height, gap);
    FLooks = looks;
}

void TUIList::Construct(TUIComponent* owner, const Skin& clip, const QString& row, const QString& pager) {
    TUIComponent::Construct(owner);
    for (int i = 0; clip.Has(row + QString::number(i)); ++i) FRows.push_back(clip.Clip(row + QString::number(i)));
    FPage = Create<TUIPage>(this);
    FPage->SetButtons(clip.Button(pager + u"/MC_PageLeft"_s), clip.Button(pager + u"/MC_PageRight"_s));
    FPage->SetLabelPage(clip.Text(pager + u"/TF_Page"_s));
    FPage->SetPageSize(qint32(FRows.size()));
    FPage->OnChangePage = [this](qint32) { Refresh(); };
    Refresh();
}

void TUIList::ToTop() {
    if (FPage) FPage->Reset();
    else FList->SetPosition(0);
}

void TUIList::SetLooks(const QString& looks) {
    // The new looks are stored and the old ones compared in one step.
    if (looks == std::exchange(FLooks, looks)) return;
    // With no entries, Refresh clears the old rows and makes none of the new kind yet.
    FCount = 0;
    Refresh(); // the rows are of the old ones
    ToTop();
}

void TUIList::Refresh() {
    // A wait from an earlier call is dropped, so that only one is pending.
    Clock::Cancel(FWaits);
    // The click that has begun is meant for a row that is there: other entries wait for it.
    Stage& stage = Stage::Main();
    const DisplayNode* pressed = stage.PointerIsDown() ? stage.NodeUnder(stage.PointerPoint()) : nullptr;
    const auto isIn = [=](const DisplayNode* part) { return pressed && pressed->IsInside(part); };
    // While the pointer is held down on the list, Refresh puts itself off by 50 ms again and
    // again, and works with the newest count once it goes through.
    if (FList ? isIn(FList.Get()) : std::ranges::any_of(FRows, isIn)) {
        FWaits = Clock::After<&TUIList::Refresh>(TIME_Press, this);
        return;
    }
    // FMade is already empty while the old parts are discarded.
    for (const auto& made : std::exchange(FMade, {})) made->Discard();
    // The actions belong to the old entries; FFill enters new ones for the buttons.
    FClicks.clear();
    FShown = FCount;
    // What stands in the place of rows as long as there are none.
    const auto* around = FList ? FList->Parent() : FRows.empty() ? nullptr : FRows.front()->Parent();
    if (const auto empty = around ? around->Part(u"MC_Empty") : nullptr) empty->SetVisible(FCount == 0);
    if (FPage) {
        // The count goes in before First() and Last() are read, as both depend on it.
        FPage->SetTotalQuantity(qint32(FCount));
        qint32 index = FPage->First();
        for (DisplayContainer* row : FRows) {
            // With First() 5 and Last() 7, the first two rows show the entries 5 and 6 and the
            // others are hidden.
            row->SetVisible(index < FPage->Last());
            if (!row->Visible()) continue;
            FFill({row, this}, index++);
            ShowPlace(*row);
        }
        return;
    }
    FList->Clear();
    for (qsizetype i = 0; i < FCount; ++i) {
        const auto made = TUtilityReflection::CreateDisplayObjectInstance(FLooks);
        made->SetName(QString::number(i));
        FList->AddItem(made);
        // FLooks must name a container, or the cast throws std::bad_cast.
        auto& row = dynamic_cast<DisplayContainer&>(*made);
        FFill({&row, this}, i);
        ShowPlace(row);
    }
}

void TUIList::TurnTo(qsizetype entry) {
    if (entry < 0 || entry >= FCount) return;
    // Takes the entries as equally high. A maximum of 600 and a view of 380 make 980; for 10
    // entries, entry 5 is at 490.
    if (!FPage)
        return FList->SetPosition((FList->PositionMax() + FList->ViewHeight()) / double(FCount) * double(entry));
    // Whole division: at 5 rows a page, entry 7 is on page 1, counted from 0.
    FPage->SetPageIndex(qint32(entry) / FPage->PageSize());
    Refresh();
}

void TUIList::Row::Items(const QString& part, const TInventories& items) const {
    const Skin clip = In(part);
    int slots = 1; // without the first one it fails
    while (clip.Has(u"MC_Slot_%1"_s.arg(slots))) ++slots;
    const auto made = Create<TUIShowItem>(FList, slots, 0);
    // The list is captured, not the Row, which is only a temporary in Refresh while these
    // callbacks live on.
    made->OnOverlay = [list = FList](TInventory& item, auto*) {
        if (list->OnItemOver) list->OnItemOver(item);
    };
    made->OnOut = [list = FList](auto&, auto*) {
        if (list->OnItemOut) list->OnItemOut();
    };
    for (int i = 0; i < slots; ++i) made->SlotByIndex(i)->OnQueryEuqipLevel = TUISlot::EuqipLevel;
    made->Perform_UIDispatch(Clip(part));
    made->UpdateUI(items);
    FList->FMade.push_back(made);
    // Without arrows there is no pager, and the row keeps the items it was just given.
    if (!clip.Has(u"BTN_Left"_s)) return;
    // Its Construct fills the row again, now with the first page only.
    const auto pages = Create<TUIItemPages>(FList, made, slots, items);
    pages->SetButtons(clip.Button(u"BTN_Left"_s), clip.Button(u"BTN_Right"_s));
    FList->FMade.push_back(pages);
}

void TUIList::Row::Hero(const QString& part, quint32 role) const {
    const auto made = Create<TUIHero>(FList);
    Clip(part)->AddChild(made);
    made->SetContext(role);
    FList->FMade.push_back(made);
}

void TUIList::Row::Button(const QString& part, bool enabled, std::function<void()> click,
                          const QString& caption) const {
    TUIButton button = Skin::Button(part);
    button.SetEnabled(enabled);
    if (!caption.isEmpty()) button.SetCaption(caption);
    // Each button calls the same method; which action is meant is decided by the entry in FClicks,
    // replaced at each filling.
    button->OnPress<&TUIList::ButtonOnClick>(FList);
    FList->FClicks[button.Get()] = std::move(click);
}

void TUIList::ButtonOnClick(const Event& event) {
    // A double click is for the entry that was there, not for the one that has moved up since.
    if (Stage::Main().IsClickedAgain() && FShown < FShownClicked) return;
    // If 5 entries were shown and the first click leaves 4, the second click of a double click
    // finds 4 < 5 and is dropped.
    FShownClicked = FShown;
    // A copy, because Refresh clears FClicks and would destroy the action while it runs. A button
    // without an entry gives an empty function, which is not called.
    const auto click = FClicks[event.CurrentTarget]; // it may fill the list anew
    if (click) click();
}
