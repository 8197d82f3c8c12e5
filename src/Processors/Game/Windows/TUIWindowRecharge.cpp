/*
 * Shows a fixed message and, on OK, opens the top-up through SExternalCore and hides. Accepted
 * replaces the usual answer, so OnOK is not called from here; both ways of closing go to Refused.
 */
#include "Processors/Game/Windows/TUIWindowRecharge.h"

#include "Externals/TExternalCore.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Utilities/Skin.h"

using namespace CONST_COMMON;

void TUIWindowRecharge::ConstruceComponentTextfield() {
    ConstructMessage();
    SetText(STRING_COMMON::GOTO_RECHARGE);
}

void TUIWindowRecharge::ConstructComponentButtons() {
    TUIWindow::ConstructComponentButtons();
    Skin(FScene, this).Button<&TUIWindowRecharge::ButtonCloseOnClick>(RESOURCE_Link_Btn_Close, FButtonClose);
}

void TUIWindowRecharge::Accepted() {
    SExternalCore->NavigateToRecharge();
    SetVisible(false);
}
