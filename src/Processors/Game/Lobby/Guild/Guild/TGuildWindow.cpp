/*
 * Ties a guild window to its parent, the shared lists and the player's guild.
 */
#include "Processors/Game/Lobby/Guild/Guild/TGuildWindow.h"

#include "Logics/TLogicsCore.h"

void TGuildWindow::Construct(TUIComponent* parent, const TGuildLists* lists) {
    TUIBaseWindow::Construct(parent);
    FLists = lists;
}

TBaseOrganization& TGuildWindow::Guild() { return *SLogicsCore->Organization(); }
