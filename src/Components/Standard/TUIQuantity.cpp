/*
 * Keeps a count in step with a number field and two buttons. Typing and adding go through Change,
 * which limits the count, and all three ways of input end in OnChange. SetCount alone tells
 * nobody.
 */
#include "Components/Standard/TUIQuantity.h"

#include "Platform/Display/Stage.h"
#include "Resources/Constants/CONST_MALL.h"
#include "Utilities/Skin.h"
#include "Utilities/TypedNumber.h"

using namespace CONST_MALL;

void TUIQuantity::Perform_UIDispatch(DisplayContainer* clip) {
    const Skin skin(clip, this);
    skin.Input<&TUIQuantity::TextOnChange>(RESOURCE_Link_TF_GoodsNum, FText);
    FText->SetAllowedCharacters(u"0-9"_s);
    FText->SetMaxLength(5);
    skin.Button<&TUIQuantity::ButtonReduceOnClick>(RESOURCE_Link_BTN_Reduce);
    skin.Button<&TUIQuantity::ButtonAddOnClick>(RESOURCE_Link_BTN_Add);
}

void TUIQuantity::SetCount(qint32 count) {
    FCount = count;
    ShowTypedNumber(*FText, count);
}

void TUIQuantity::SetFocus() {
    Stage::Main().SetFocus(FText);
    FText->Select(0, FText->Length());
}

void TUIQuantity::Change(qint32 count) {
    const quint32 most = OnQueryMost ? OnQueryMost() : quint32(count);
    // An empty field reads as 0 and becomes 1; 50 with most at 20 becomes 20.
    SetCount(qint32(std::clamp<quint32>(quint32(std::max(1, count)), 1, std::max(1u, most))));
    if (OnChange) OnChange();
}

void TUIQuantity::ButtonReduceOnClick() {
    // Doesn't go through Change: a count of 10 when 5 can be paid for goes to 9, not to 5.
    SetCount(std::max(1, FCount - 1));
    if (OnChange) OnChange();
}

void TUIQuantity::TextOnChange() { Change(FText->Text().toInt()); }
