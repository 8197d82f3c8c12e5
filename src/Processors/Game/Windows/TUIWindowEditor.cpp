/*
 * Lets the player type a number for the item in the slot, and corrects the field with each change.
 * The limits must be set first, since a later change of them does not touch what the field already
 * shows.
 */
#include "Processors/Game/Windows/TUIWindowEditor.h"

#include "Platform/Numbers.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Utilities/Skin.h"
#include "Utilities/TypedNumber.h"

using namespace CONST_COMMON;

void TUIWindowEditor::Construct(TUIComponent* parent, quint32 module) {
    TUIWindow::Construct(parent, 326, 201);
    DrawCover(0.3, COVER_Stage);
    // Created here because ConstructComponentMovieClip hands it its clip, and SetContext goes
    // straight to it.
    FUISlot = Create<TUISlot>(this, module);
}

void TUIWindowEditor::ConstruceComponentTextfield() {
    const Skin skin(FScene, this);
    skin.Text(RESOURCE_Link_TF_Caption, FCaption);
    skin.Text(RESOURCE_Link_TF_Label, FLabel);
    skin.Text(RESOURCE_Link_TF_Quantity, FQuantity);
    skin.Input<&TUIWindowEditor::TextOnChange>(RESOURCE_Link_TF_Value, FText);
    if (!FEditorCaption.isEmpty()) FCaption->SetText(FEditorCaption);
    FText->SetAllowedCharacters(u"0-9"_s);
}

void TUIWindowEditor::ConstructComponentButtons() {
    TUIWindow::ConstructComponentButtons();
    Skin(FScene, this).Button<&TUIWindowEditor::ButtonMaxOnClick>(RESOURCE_Link_Btn_Max, FButtonMax);
    ConstructCaption(FButtonMax, RESOURCE_Link_TF_BtnMaxCaption, FButtonMaxCaption);
}

void TUIWindowEditor::ConstructComponentMovieClip() {
    FUISlot->SetResource(Skin(FScene, this).Clip(RESOURCE_Link_MC_Slot));
}

void TUIWindowEditor::ButtonMaxOnClick() {
    if (OnMax) OnMax(this);
}

quint32 TUIWindowEditor::Value() const {
    // Capped while still a double, as a larger number would not fit the cast to quint32.
    return quint32(std::min(Numbers::LeadingNumber(FText->Text()), 4294967295.0));
}

void TUIWindowEditor::SetValue(quint32 value) {
    // Zero means no such limit. With CanUseMax 5, a value of 8 becomes 5. The comparison is in 64
    // bits because the value is unsigned and the limit signed.
    if (FCanUseMax != 0) value = quint32(std::min<qint64>(value, FCanUseMax));
    FText->SetText(QString::number(value));
}

void TUIWindowEditor::TextOnChange() {
    // With Min 1, CanUseMax 5 and Max 10, typing 8 gives 5 and typing 0 gives 1. While all three
    // are 0, whatever is typed becomes 0.
    qint64 value = Value();
    if (value < FMin) value = FMin;
    else if (FCanUseMax != 0 && value > FCanUseMax) value = FCanUseMax;
    else if (value > FMax) value = FMax;
    ShowTypedNumber(*FText, value);
}
