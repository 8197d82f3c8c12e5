/*
 * Binds a row to its clip once, then lets the lists refill it as it goes in and out of the pool.
 * Three flags drive what it shows: whether it looks clicked, whether a click may select it, and
 * whether its box is ticked. The pointer handlers read those flags and the slot's item to choose a
 * frame, so an empty row stays on the disabled one. Release drops the handlers of the list that
 * had it and empties the row.
 */
#include "Components/Equipment/TSingleEquip.h"

#include "Foundation/Utilities/TUtilityReflection.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_TALISMAN.h"
#include "Resources/Strings/STRING_TRANSMIGRATIONACCESSORY.h"
#include "Utilities/Skin.h"

using namespace CONST_TALISMAN;

void TSingleEquip::Construct(TUIComponent* owner, const QString& className) {
    TUIComponent::Construct(owner);
    const QString looks = className.isEmpty() ? QString(RESOURCE_ClassName_MC_SingleEquip) : className;
    const Ref<DisplayNode> clip = TUtilityReflection::CreateDisplayObjectInstance(looks);
    if (!clip) throw Failure(u"No module has the class "_s + looks);
    // The cast is to a reference, so a class that exists but isn't a timeline clip throws
    // std::bad_cast here instead of leaving a null clip.
    FClip = &dynamic_cast<TimelineClip&>(*clip);
    AddChild(clip);

    using T = TSingleEquip;
    const Skin skin(FClip.Get(), this);
    skin.Text(RESOURCE_Link_TF_TalismanName, FName);
    skin.Text(RESOURCE_Link_TF_TalismanLevel, FLevel);
    FSlot = Create<TUISlot>(this, CONST_MODULES::MODULE_Talisman);
    FSlot->SetResource(skin.Clip(RESOURCE_Link_MC_Slot));
    const Skin option = skin.In(RESOURCE_Link_MC_Option);
    option.Part(RESOURCE_Link_MC_Selected, FTickedMark);
    option.Part(RESOURCE_Link_MC_UnSelect, FUntickedMark);
    // Each mark carries the handler for the opposite state: a click on the ticked mark unticks,
    // and one on the unticked mark ticks.
    FTickedMark->On<&T::ButtonOnUntick>(Pointer::Click, this);
    FUntickedMark->On<&T::ButtonOnTick>(Pointer::Click, this);
    FClip->On<&T::CellOnOver>(Pointer::RollOver, this);
    FClip->On<&T::CellOnOut>(Pointer::RollOut, this);
    FClip->On<&T::OnSelect>(Pointer::Click, this);
    for (DisplayNode* node : {static_cast<DisplayNode*>(FClip.Get()), static_cast<DisplayNode*>(FTickedMark.Get()),
                              static_cast<DisplayNode*>(FUntickedMark.Get())})
        node->SetButtonMode(true);
    // Has to come last, as it uses the slot, both texts and both marks without checking them.
    Reset();
}

// Hides both marks, so a row has no box until SetIsSelected or Tick shows one of them.
void TSingleEquip::Reset() {
    FSlot->Resource()->SetVisible(false);
    FSlot->SetContext(nullptr);
    Show(MC_Frame_disabled);
    FName->SetText({});
    FLevel->SetText({});
    FTickedMark->SetVisible(false);
    FUntickedMark->SetVisible(false);
    FTicked = false;
}

// The handlers go before Reset, so that emptying the slot can't call back into the list that has
// just given the row up.
void TSingleEquip::Release() {
    OnClick = nullptr;
    FSlot->OnOverlay = FSlot->OnOut = FSlot->OnClick = nullptr;
    FSlot->OnQueryEuqipLevel = nullptr;
    Reset();
}

void TSingleEquip::Show(int frame) { FClip->GoToAndStop(frame); }

// The quality is used directly as an index of the colour table, so the caller must pass one that
// the table has. With keepFrame the present frame stays, which lets a selected row be refilled
// without losing its looks.
void TSingleEquip::SetEquip(TInventory* item, const QString& name, const QString& level, quint32 quality,
                            bool keepFrame) {
    FSlot->SetContext(item);
    FSlot->Resource()->SetVisible(true);
    if (!keepFrame) Show(MC_Frame_Normal);
    FName->SetColor(QColor::fromRgb(CONST_COMMON::QUALITYCOLOR_INDEX[quality]));
    FName->SetText(name);
    FLevel->SetText(level);
}

void TSingleEquip::RefeshLevelText() {
    if (const auto item = Context())
        FLevel->SetText(STRING_TRANSMIGRATIONACCESSORY::STRENGTHEPRIFIX_NAME + QString::number(item->UpgradingLevel));
}

void TSingleEquip::SetBClick(bool clicked) {
    FClicked = clicked;
    Show(clicked ? MC_Frame_Selected : MC_Frame_Normal);
}

// Also sets the clicked look to the same value: true shows the selected frame at once, before any
// click. A caller that wants a selectable row that looks normal must follow with SetBClick(false).
void TSingleEquip::SetBSelect(bool selectable) {
    FSelectable = selectable;
    SetBClick(selectable);
}

// About the tick box, not the clicked look, which this always clears. The normal frame comes from
// SetBClick, because CellOnOut inside Tick does nothing while the row still counts as clicked.
void TSingleEquip::SetIsSelected(bool ticked) {
    Tick(ticked);
    SetBClick(false);
}

void TSingleEquip::Tick(bool ticked) {
    FTicked = ticked;
    FTickedMark->SetVisible(ticked);
    FUntickedMark->SetVisible(!ticked);
    CellOnOut();
}

void TSingleEquip::CellOnOver() {
    // A clicked row keeps its selected frame, and an empty one its disabled frame.
    if (!FClicked && Context()) Show(MC_Frame_Over);
}
void TSingleEquip::CellOnOut() {
    if (!FClicked && Context()) Show(MC_Frame_Normal);
}

void TSingleEquip::OnSelect() {
    const Held<TInventory> item(Context().Get());
    if (!item) return;
    // The flag and the frame are set before OnClick, so the handler already finds BClick() true on
    // this row when it unselects the others.
    if (FSelectable) FClicked = true;
    Show(FSelectable ? MC_Frame_Selected : MC_Frame_Normal);
    if (OnClick) OnClick(*this, *item);
}
