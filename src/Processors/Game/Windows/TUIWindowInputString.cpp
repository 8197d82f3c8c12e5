#include "Processors/Game/Windows/TUIWindowInputString.h"

#include "Resources/Constants/CONST_COMMON.h"
#include "Utilities/Skin.h"

using namespace CONST_COMMON;

// With the cursor in the field, nobody would read what it shows first.
void TUIWindowInputString::SetVisible(bool visible) {
    const bool opens = visible && !Visible();
    TUIWindow::SetVisible(visible);
    if (opens && !EditorString().isEmpty()) FocusOn(nullptr);
}

void TUIWindowInputString::ConstruceComponentTextfield() {
    Skin(FScene, this).Input(RESOURCE_Link_TF_Text, FTextField);
    FEditorString.Attach(FTextField);
}
