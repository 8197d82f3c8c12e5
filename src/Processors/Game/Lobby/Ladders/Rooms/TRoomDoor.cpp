/*
 * Lets the player straight into an open room; for a locked one the room number waits as the
 * window's context until OK passes it on with the password.
 */
#include "Processors/Game/Lobby/Ladders/Rooms/TRoomDoor.h"

#include "Processors/Game/Windows/TUtilityUIWindow.h"

void TRoomDoor::Construct(TUIComponent* hall) {
    TUIWindowInputPassword::Construct(hall);
    OnOK = [this](auto*, const auto&) { OnEnter(Context<quint32>(), Password()); };
    TUtilityUIWindow::SetupWindowPassword(this);
    Centre();
    SetVisible(false);
}

void TRoomDoor::Enter(quint32 room, bool locked) {
    if (!locked) return OnEnter(room, {});
    SetContext(room);
    SetVisible(true);
}
