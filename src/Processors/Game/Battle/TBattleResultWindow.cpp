/*
 * Serves wins, defeats and shared fights with one scene by choosing its frame. SetScore has to
 * come before SetWindow, which reads FScore.
 */
#include "Processors/Game/Battle/TBattleResultWindow.h"

#include "Resources/Constants/CONST_BATTLE.h"

using namespace CONST_BATTLE;

namespace {
constexpr int FRAME_Lost = 1, FRAME_Win = 2, FRAME_Over = 3;
}

void TBattleResultWindow::Construct(TUIComponent* parent) {
    TBattleTipsWindow::Construct(parent);
    Build(RESOURCE_ClassName_Result, u"btn_ok"_s, -448, -222);
    BuildTips();
}

void TBattleResultWindow::SetWindow(const TItems& reward, bool win, bool showReplay, bool autoClose, bool shared) {
    // Sound reads this, so it is set before Fill runs.
    FIsWin = win;
    // A defeat is tested first; `shared` makes a difference only to a win.
    FScene->GoToAndStop(!win ? FRAME_Lost : shared ? FRAME_Over : FRAME_Win);
    Fill(showReplay, autoClose);
    ShowRewards(reward, FScore, true);
}

quint32 TBattleResultWindow::Sound() const { return FIsWin ? SOUNDID_BATTLE_Win : SOUNDID_BATTLE_Lost; }
