/*
 * Declares a sub-window that holds one list and a callback taking a level together with a mode, to
 * be set by the window's user.
 */
#pragma once

#include "Components/Standard/TUIList.h"
#include "Logics/GroupBattle/TGroupBattleData.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorSubWindow.h"

// The captain picks another mission for his room.
class TProcessorWindowBattleChoose : public TProcessorSubWindow {
public:
    void Construct(TUIComponent* owner, TLobbyParameters* parameters);

    // Counts from 1, so a zero is neither mode.
    enum TMode { MODE_Normal = 1, MODE_Hard = 2 };
    std::function<void(const TGroupBattleLevel& mission, TMode mode)> ConfirmOnClick;

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    Ref<TUIList> FMissions;
};
