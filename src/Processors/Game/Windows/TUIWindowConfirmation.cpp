/*
 * Puts a question over a cover, with a check box that stays hidden until the owner calls
 * SetCheckBox. Either answer hides the dialog first and then calls OnOK or OnCancel. A click on
 * the box flips FIsSelected, shows the tick and tells OnCheckBoxSelected; the answers leave that
 * state alone.
 */
#include "Processors/Game/Windows/TUIWindowConfirmation.h"

#include "Platform/Display/Stage.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Utilities/Skin.h"

using namespace CONST_COMMON;

void TUIWindowConfirmation::Construct(TUIComponent* parent) {
    TUIWindow::Construct(parent, 310, 190);
    DrawCover(0.6, COVER_TwiceTheStage);
}

void TUIWindowConfirmation::ConstructComponentMovieClip() {
    Skin(FScene, this).Button<&TUIWindowConfirmation::ButtonCheckBoxOnClick>(RESOURCE_Link_MC_CheckBox, FCheckBox);
    const Skin group(FCheckBox, this); // its words take the click, too
    group.Text(RESOURCE_Link_TF_CheckBox, FCheckBoxInfo);
    const QString box = RESOURCE_Link_Btn_CheckBox + u"/"_s;
    group.Clip(box + RESOURCE_Link_MC_UnSelect, FUnselected);
    group.Clip(box + RESOURCE_Link_MC_Selected, FSelected);
    SetCheckBox(false);
    SetSelectedOrNot(false);
}

// It is gone before the owner hears of it, who may ask the next question with it.
void TUIWindowConfirmation::Accepted() {
    SetVisible(false);
    // The copy keeps the function alive while it runs: called directly, it would be destroyed as
    // soon as it set a new OnOK.
    if (const auto agreed = OnOK) agreed(this); // which the next question replaces
}

void TUIWindowConfirmation::NCButtonCloseOnClick() {
    SetVisible(false);
    if (OnCancel) OnCancel(this);
}

void TUIWindowConfirmation::ButtonCheckBoxOnClick() {
    FIsSelected = !FIsSelected;
    Stage::Main().ClickCounts();
    SetSelectedOrNot(FIsSelected);
    if (OnCheckBoxSelected) OnCheckBoxSelected(this, FIsSelected);
}

void TUIWindowConfirmation::SetCheckBox(bool shown) { FCheckBox->SetVisible(shown); }

void TUIWindowConfirmation::SetCheckBoxInfo(const QString& text) { FCheckBoxInfo->SetText(text); }

// Changes the look alone, so an owner who calls SetIsSelected has to call this as well.
void TUIWindowConfirmation::SetSelectedOrNot(bool ticked) { FSelected->SetVisible(ticked); }
