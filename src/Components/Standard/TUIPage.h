#pragma once

#include "Components/Standard/TUIButton.h"
#include "Foundation/UI/TUIComponent.h"
#include "Platform/Display/TextField.h"

// Turns the pages of a list: two buttons and, where there is one, a label. The window shows what belongs to the page.
//
//     FPage = Create<TUIPage>(this);
//     FPage->SetButtons(skin.Button("BTN_Left"), skin.Button("BTN_Right"));
//     FPage->SetLabelPage(skin.Text("TF_Page"));
//     FPage->SetPageSize(6);
//     FPage->OnChangePage = Bind<&TProcessorMail::PageOnChange>(this);
//     …
//     FPage->SetTotalQuantity(mails.Count());
//     for (qint32 i = FPage->First(); i < FPage->Last(); ++i) …
class TUIPage : public TUIComponent {
public:
    std::function<void(qint32 page)> OnChangePage; // the player has turned it

    void SetButtons(TUIButton previous, TUIButton next);
    void SetLabelPage(TextField* label); // "2/5"

    qint32 PageSize() const { return FPageSize; }
    void SetPageSize(qint32 size);
    qint32 TotalQuantity() const { return FTotalQuantity; }
    void SetTotalQuantity(qint32 quantity);

    qint32 TotalPage() const { return std::max(1, (FTotalQuantity + FPageSize - 1) / FPageSize); }
    // From 0, and always one that there is: a page that is set before the quantity counts from then on.
    qint32 PageIndex() const { return std::clamp(FPageIndex, 0, TotalPage() - 1); }
    void SetPageIndex(qint32 page);
    void Reset() { SetPageIndex(0); }
    // What the page shows: the entries [First, Last).
    qint32 First() const { return PageIndex() * FPageSize; }
    qint32 Last() const { return std::min(First() + FPageSize, FTotalQuantity); }

private:
    void Update();
    void Turn(qint32 pages);
    void ButtonPreviousOnClick() { Turn(-1); }
    void ButtonNextOnClick() { Turn(1); }

    TUIButton FButtonPrevious, FButtonNext;
    Ptr<TextField> FLabelPage;
    qint32 FPageSize = 1, FTotalQuantity = 0, FPageIndex = 0;
};
