/*
 * Takes up to four digits, keeps a copy of them in FPassword, and empties the field after either
 * answer. The copy outlives the answer and is read anew from the field when the dialog opens
 * again.
 */
#include "Processors/Game/Windows/TUIWindowInputPassword.h"

#include "Resources/Constants/CONST_COMMON.h"
#include "Utilities/Skin.h"

using namespace CONST_COMMON;

void TUIWindowInputPassword::Construct(TUIComponent* parent) {
    TUIWindow::Construct(parent, 310, 190);
    DrawCover(0.6, COVER_Stage);
}

void TUIWindowInputPassword::ConstruceComponentTextfield() {
    Skin(FScene, this).Input<&TUIWindowInputPassword::InputOnChange>(RESOURCE_Link_TF_InputPassword, FTF_InputPassword);
    FTF_InputPassword->SetAllowedCharacters(u"0-9"_s);
    FTF_InputPassword->SetMaxLength(4);
    FTF_InputPassword->SetText(FPassword);
}

// What was typed for the last question is no answer to the next one.
void TUIWindowInputPassword::SetVisible(bool visible) {
    // Only a change from hidden to shown counts, so a repeated call leaves the cursor alone.
    // Without a scene there is no field to read yet.
    const bool asks = visible && FScene && !Visible();
    if (asks) InputOnChange();
    TUIWindow::SetVisible(visible);
    if (asks) FocusOn(FTF_InputPassword);
}

void TUIWindowInputPassword::Accepted() {
    Accept(FContext);
    Reset();
}

void TUIWindowInputPassword::Refused() {
    TUIWindowOf::Refused();
    Reset();
}
