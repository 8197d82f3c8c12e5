/*
 * Covers the stage with a half-transparent black sheet and lets closing unmount the window.
 */
#include "Processors/Game/Lobby/Common/Widgets/TProcessorSubWindow.h"

#include "Resources/Constants/CONST_COMMON.h"

void TProcessorSubWindow::Construct(TUIComponent* owner, TLobbyParameters* parameters) {
    // Null parameters, or no mount point in them, leave the owner as parent.
    TUIComponent* above = parameters ? parameters->MountPointWindow() : nullptr;
    TProcessorLobbyWindows::Construct(above ? above : owner, parameters);
    OnClose = [this](auto*) { Unmount(); };
    Graphics().BeginFill(Qt::black, 0.5);
    Graphics().DrawRect(0, 0, CONST_COMMON::STAGE_Width, CONST_COMMON::STAGE_Height);
    Graphics().EndFill();
}
