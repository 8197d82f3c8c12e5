/*
 * Builds a news line once and refills it from NewsData on each Update. Time and nick share one
 * pointer area and the item has another, with the plain text on how it was won between them.
 * Update places the parts from left to right by their measured widths, and pointer events go on to
 * the owner's callbacks.
 */
#include "Logics/Exercise/Pool/TPoolUINews.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityDate.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Strings/STRING_BASEACTIVITY.h"

namespace {
constexpr double ItemGap = 10;
const TextFormat NormalFormat{.Color = QColor(0xFF6600)};
const TextFormat NameFormat{.Color = QColor(0xFFFFFF), .Underline = true};

Ref<TextField> AddText(DisplayContainer& to) {
    const auto text = Create<TextField>();
    text->SetAutoSize(TextField::FromLeft);
    // Pointer events belong to the areas from AddArea, not to the text.
    text->SetTakesPointer(false);
    text->SetEffects({.Outline = QColor(Qt::black), .OutlineWidth = 1});
    to.AddChild(text);
    return text;
}

Ref<DisplayContainer> AddArea(DisplayContainer& to) {
    const auto area = Create<DisplayContainer>();
    area->SetButtonMode(true);
    area->SetHandCursor(true);
    // The area itself is then the target, whichever of its texts is pointed at.
    area->SetChildrenTakePointer(false);
    to.AddChild(area);
    return area;
}
} // namespace

void TUIBaseNews::Construct(TUIComponent* parent) {
    TUIComponent::Construct(parent);
    FName = AddArea(*this);
    FTime = AddText(*FName);
    FNick = AddText(*FName);
    FType = AddText(*this);
    FItem = AddArea(*this);
    FGoods = AddText(*FItem);
    FName->On<&TUIBaseNews::NameOnUp>(Pointer::Up, this);
    FItem->On<&TUIBaseNews::ItemOnMove>(Pointer::Move, this);
    FItem->On<&TUIBaseNews::ItemOnOut>(Pointer::Out, this);
}

Ptr<TInventory> TUIBaseNews::Item() const { return NewsData ? NewsData->Inventories.At(0) : nullptr; }

void TUIBaseNews::Update() {
    const auto item = Item();
    SetVisible(bool(item)); // else the former news would stay
    if (!item) return;

    const qint32 time = NewsData->GetTime;
    // A time of 0 or less leaves the field empty.
    FTime->SetText(time > 0 ? TUtilityDate::ShortDate(STimingCore->ClientDate(quint32(time))) : u""_s);
    FTime->SetFormat(NormalFormat);
    FNick->SetText(NewsData->PlayerNick);
    FNick->SetFormat(NameFormat);
    // Measured only after text and format are set, as both change the width. The position is
    // relative to FName.
    FNick->SetX(FTime->Width());

    // Source 0 has no text of its own and takes the general wording.
    if (NewsData->SoureID == 0) {
        FType->SetMarkedUpText(STRING_BASEACTIVITY::FORMAT_News_String);
    } else {
        FType->SetMarkedUpText(TUtilityString::GetText(NewsData->SoureID));
        FType->SetFormat(NormalFormat);
    }
    // FType lies beside FName, not in it, so the area's X is added. With X 0, time 40 and nick 60
    // wide, it starts at 100; if it is 80 wide, the item starts at 190.
    FType->SetX(FName->X() + FTime->Width() + FNick->Width());

    // Quality must be a valid index of the colour table.
    const quint32 color = CONST_COMMON::QUALITYCOLOR_INDEX[item->Quality];
    FGoods->SetText(item->Name + u" x "_s + QString::number(item->Quantity));
    FGoods->SetFormat({.Color = QColor(color), .Underline = true});
    FItem->SetX(FType->X() + FType->Width() + ItemGap);
}

void TUIBaseNews::NameOnUp() {
    if (OnNameUp && NewsData) OnNameUp(NewsData->Identifier0, NewsData->Identifier1);
}
void TUIBaseNews::ItemOnMove() {
    // Item() is null when there is no news or no item, so the callback must allow for it.
    if (OnItemOver) OnItemOver(this, Item());
}
void TUIBaseNews::ItemOnOut() {
    if (OnItemOut) OnItemOut(this, Item());
}
