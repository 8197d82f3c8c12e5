/*
 * Shows a message and the time left over a cover: OK answers with false, TimeOutAutoEnter with
 * true, and the owner supplies the text of the time.
 */
#include "Processors/Game/Windows/TUIWindowDailyActivityNotify.h"

#include "Resources/Constants/CONST_COMMON.h"
#include "Utilities/Skin.h"

using namespace CONST_COMMON;

void TUIWindowDailyActivityNotify::Construct(TUIComponent* parent) {
    TUIWindow::Construct(parent, 300, 200);
    DrawCover(0.3, COVER_Stage);
}

void TUIWindowDailyActivityNotify::ConstruceComponentTextfield() {
    ConstructMessage();
    Skin(FScene, this).Text(RESOURCE_Link_TF_EnterTime, FTextEnterTime);
    FTextEnterTime->SetSelectable(false);
}
