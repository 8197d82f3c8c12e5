/*
 * Every setter stores its value and ends in Update, which derives the buttons and label anew, so
 * the setters may come in any order. Only a press goes through Turn and tells OnChangePage;
 * SetPageIndex called from code stays silent.
 */
#include "Components/Standard/TUIPage.h"

#include "Platform/Display/Stage.h"

void TUIPage::SetButtons(TUIButton previous, TUIButton next) {
    FButtonPrevious = previous;
    FButtonNext = next;
    previous->OnPress<&TUIPage::ButtonPreviousOnClick>(this);
    next->OnPress<&TUIPage::ButtonNextOnClick>(this);
    Update();
}

void TUIPage::SetLabelPage(TextField* label) {
    FLabelPage = label;
    Update();
}

void TUIPage::SetPageSize(qint32 size) {
    // TotalPage divides by it, so it must not be 0.
    FPageSize = std::max(1, size);
    Update();
}

void TUIPage::SetTotalQuantity(qint32 quantity) {
    FTotalQuantity = std::max(0, quantity);
    Update();
}

void TUIPage::SetPageIndex(qint32 page) {
    FPageIndex = page;
    Update();
}

void TUIPage::Turn(qint32 pages) {
    // Steps from the clamped index: a stored 7 with 3 pages counts as 2, and turning back gives 1.
    SetPageIndex(PageIndex() + pages);
    if (OnChangePage) OnChangePage(PageIndex());
    Stage::Main().ClickCounts(false); // who clicks fast wants each page
}

void TUIPage::Update() {
    const qint32 page = PageIndex();
    const bool several = TotalPage() > 1; // a single page shows no pager
    const auto show = [&](DisplayNode* part) {
        if (part) part->SetVisible(several);
    };
    if (FButtonPrevious) FButtonPrevious.SetEnabled(page > 0);
    // 13 entries at 6 a page make 3 pages, so this goes off at page 2, labelled "3/3".
    if (FButtonNext) FButtonNext.SetEnabled(page < TotalPage() - 1);
    if (FLabelPage) FLabelPage->SetText(u"%1/%2"_s.arg(page + 1).arg(TotalPage()));
    show(FButtonPrevious.Get());
    show(FButtonNext.Get());
    show(FLabelPage.Get());
    if (FLabelPage && FLabelPage->Parent()) show(FLabelPage->Parent()->Part(u"PageGround").Get());
}
