/*
 * The figure of one traitor: ResetActive makes him present again, RunToStage brings him in, and
 * SetHp draws the bar over his head afresh at each change.
 */
#include "Processors/Game/Lobby/Guild/TraitorAttack/TTraitorAttackActive.h"

#include "Platform/Numbers.h"

namespace {
constexpr qint32 WAY = 380;
constexpr double SPEED = 260, WIDTH_Bar = 64, HEIGHT_Bar = 6, Y_Bar = -136;
} // namespace

void TTraitorAttackActive::ResetActive(TUIComponent* parent, quint32 id, quint32 module, bool inFight, bool showName,
                                       bool hasTip) {
    TActive::ResetActive(parent, id, module, inFight, showName, hasTip);
    IsDie = false;
    SetDirection(false);
}

void TTraitorAttackActive::RunToStage() {
    MoveTo([this] { SetDirection(false); }, PosX() - WAY, PosY(), SPEED);
}

void TTraitorAttackActive::SetHp(qint32 health) {
    // Without enemy data the health itself is the most, so the bar is full. With 250 of 1000 left,
    // 16 of its 64 are filled.
    const double most = EnemyData() ? EnemyData()->Hp : health;
    const double left = Numbers::Share(health, most);
    Graphics().Clear();
    Graphics().BeginFill(QColor(0x14, 0x0a, 0x08));
    Graphics().DrawRect(-WIDTH_Bar / 2 - 1, Y_Bar - 1, WIDTH_Bar + 2, HEIGHT_Bar + 2);
    Graphics().EndFill();
    Graphics().BeginFill(QColor(0xd8, 0x3a, 0x2a));
    Graphics().DrawRect(-WIDTH_Bar / 2, Y_Bar, WIDTH_Bar * left, HEIGHT_Bar);
    Graphics().EndFill();
}
