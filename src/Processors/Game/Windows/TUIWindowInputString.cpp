#include "Processors/Game/Windows/TUIWindowInputString.h"

#include "Resources/Constants/CONST_COMMON.h"
#include "Utilities/Skin.h"

using namespace CONST_COMMON;

void TUIWindowInputString::ConstruceComponentTextfield() {
    Skin(FScene, this).Input(RESOURCE_Link_TF_Text, FTextField);
    FEditorString.Attach(FTextField);
}
