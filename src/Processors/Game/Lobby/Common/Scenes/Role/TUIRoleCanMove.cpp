/*
 * Moves a figure in equal steps to a target. SetupTargetPosition splits the speed over both axes
 * and counts the steps; UpdateData takes them, then sets the figure on the target and calls
 * DoArriveTargetPosition. Steps are taken only in a running or flying state, so StopMove halts the
 * figure just by changing that state.
 */
#include "Processors/Game/Lobby/Common/Scenes/Role/TUIRoleCanMove.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Logics/Wing/TWing.h"
#include "Platform/Display/Stage.h"
#include "Platform/Numbers.h"
#include "Processors/TGameSpeed.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_MainScene.h"

#include <cmath>

using namespace CONST_MainScene;

namespace {
constexpr quint32 TEXTUREID_LastToFly = 11100024;

bool PlayerHasWing() {
    const auto wing = SLogicsCore->Character()->Wing();
    return wing && wing->TransformID != 0 && wing->HideWing == TWing::HIDEWING_Shown;
}
} // namespace

void TUIRoleCanMove::SetupTargetPosition(double x, double y, double speed, bool wingRule, qint32 kind) {
    FTargetMapX = x;
    FTargetMapY = y;
    const double dx = x - MapX(), dy = y - MapY(), angle = std::atan2(dy, dx);
    FSpeedX = std::cos(angle) * speed;
    FSpeedY = std::sin(angle) * speed;
    // The longer axis is used because the speed along the other may be close to 0. A target 30
    // right and 40 down at speed 5 gives speeds 3 and 4, and 40 / 4 = 10 steps.
    FCostTime = Numbers::ToInt(std::abs(dx) > std::abs(dy) ? dx / FSpeedX : dy / FSpeedY);
    if (dx != 0) ChangeDirection(dx < 0 ? DIRECTION_Left : DIRECTION_RIGHT);
    const bool flies = wingRule ? PlayerHasWing() && TextrueID() <= TEXTUREID_LastToFly : kind == 2;
    ChangeRoleState(flies ? INDEX_FLY : INDEX_RUN);
}

// The last step lands on the target.
void TUIRoleCanMove::UpdateData() {
    for (qint32 step = 0; step < SGameSpeed->Velocidade() && Moves(); ++step) {
        SetMapX(MapX() + FSpeedX);
        SetMapY(MapY() + FSpeedY);
        if (--FCostTime >= 0) continue;
        SetMapX(FTargetMapX);
        SetMapY(FTargetMapY);
        // Leaves the loop, so that steps left in this frame are not spent on a target that the
        // callback has just set.
        return DoArriveTargetPosition();
    }
}

void TUIRoleCanMove::DoArriveTargetPosition() {
    if (OnArriveTarget) OnArriveTarget();
}

void TUIRoleCanMove::StopMove() { ChangeRoleState(INDEX_IDLE); }
void TUIRoleCanMove::StopToBattleIdle() { ChangeRoleState(INDEX_FIGHT_IDLE); }

// Feet keep pace with the steps.
qint32 TUIRoleCanMove::FrameTime() const {
    // At Velocidade 3 and 25 frames a second a moving figure advances 40 + 80 = 120 milliseconds a
    // frame.
    const qint32 more = Moves() ? SGameSpeed->Velocidade() - 1 : 0;
    return TUIRole::FrameTime() + Numbers::ToInt(more * 1000 / Stage::Main().FrameRate());
}

void TUIRoleCanMoveMonster::UpdateView() {
    TUIRoleCanMove::UpdateView();
    CentreOnPivot(FTextFieldName);
}

void TUIRoleCanMoveMonster::TextFieldName(const QString& text, const QString& font, quint32 color) {
    ShowName(text, QColor::fromRgb(color), font);
}

bool TUIRoleCanMoveMonster::CheckIfInScreen(const TUIRole* role) const {
    // ScreenX counts as the middle of the role: one at -20 that is 60 wide still shows, with its
    // right edge at 10.
    const double left = role->ScreenX() - role->Width() / 2, right = role->ScreenX() + role->Width() / 2;
    return right > 0 && left < CONST_COMMON::STAGE_Width;
}
