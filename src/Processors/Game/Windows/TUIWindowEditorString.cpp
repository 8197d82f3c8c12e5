/*
 * Fills in the title and the label given before the set-up, and starts with an empty field of the
 * default length. Restrict, MaxChars and Value work on the field itself, so they can be set only
 * afterwards.
 */
#include "Processors/Game/Windows/TUIWindowEditorString.h"

#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Utilities/Skin.h"

using namespace CONST_COMMON;

void TUIWindowEditorString::ConstruceComponentTextfield() {
    Skin skin(FScene, this);
    skin.Text(RESOURCE_Link_TF_Caption, FCaption);
    skin.Text(RESOURCE_Link_TF_Label, FLabel);
    skin.Input(RESOURCE_Link_TF_Value, FText);
    if (!FEditorCaption.isEmpty()) FCaption->SetText(FEditorCaption);
    if (!FEditorLabel.isEmpty()) FLabel->SetText(FEditorLabel);
    FText->SetText({});
    SetMaxChars(STRING_COMMON::DEFAULT_MAX_CHARS);
}
