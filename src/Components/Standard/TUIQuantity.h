#pragma once

#include "Components/Standard/TUIButton.h"
#include "Foundation/UI/TUIComponent.h"
#include "Platform/Display/TextField.h"

// How many of something the player buys: the field "TF_GoodsNum" of a clip, with "BTN_Reduce" and "BTN_Add".
class TUIQuantity : public TUIComponent {
public:
    std::function<void()> OnChange;       // the player wants another number
    std::function<quint32()> OnQueryMost; // that he can pay for. One can always be asked for.

    void Perform_UIDispatch(DisplayContainer* clip);
    qint32 Count() const { return FCount; }
    void SetCount(qint32 count); // as it is, even if he can't pay for it
    void SetFocus();             // what is typed now is the number

private:
    void Change(qint32 count);
    void ButtonReduceOnClick();
    void ButtonAddOnClick() { Change(FCount < 99999 ? FCount + 1 : FCount); }
    void TextOnChange();

    Ptr<TextField> FText;
    qint32 FCount = 1;
};
