/*
 * Puts a figure on the map: it turns map coordinates into a display position, adds a name label
 * and passes pointer events to virtual handlers. UpdateView advances the animation before the
 * position, because the position depends on the current frame's pivot. Size and direction enter
 * the same sum, so neither shifts the feet.
 */
#include "Processors/Game/Lobby/Common/Scenes/Role/TUIRole.h"

#include "Logics/TLogicsCore.h"
#include "Platform/Numbers.h"
#include "Resources/Constants/CONST_FONTLIBRARY.h"
#include "Utilities/TGameUtil.h"

void TUIRole::Construct(TUIComponent* parent) {
    TUI::Construct(parent);
    FTextFieldName = Create<TextField>();
    SetupLabel(FTextFieldName);
    AddChild(FTextFieldName);
    On<&TUIRole::OnOver>(Pointer::RollOver, this);
    On<&TUIRole::OnMove>(Pointer::Move, this);
    On<&TUIRole::OnOut>(Pointer::RollOut, this);
    On<&TUIRole::OnClick>(Pointer::Click, this);
}

void TUIRole::SetSize(double size) {
    FSize = size;
    SetScaleX(size);
    SetScaleY(size);
    // The inverse scale cancels that of the figure: at 0.65 the label is scaled by about 1.54. The
    // size must therefore not be 0.
    FTextFieldName->SetScaleX(1 / size);
    FTextFieldName->SetScaleY(1 / size);
}

void TUIRole::SetupLabel(TextField* label) {
    label->SetAutoSize(TextField::FromCentre);
    label->SetTakesPointer(false);
    label->SetDefaultFormat(
        {.Font = QString(CONST_FONTLIBRARY::NormalFounts), .Size = 13, .Align = TextFormat::Centre});
    label->SetFilters({TGameUtil::GetFilter(TGameUtil::NameFilters)});
}

void TUIRole::ShowName(const QString& name, QColor color, const QString& font) {
    if (!font.isEmpty()) FTextFieldName->SetDefaultFormat({.Font = font, .Size = 13, .Align = TextFormat::Centre});
    FTextFieldName->SetText(name);
    FTextFieldName->SetColor(color);
    FTextFieldName->SetY(-FTextFieldName->Height());
}

double TUIRole::ScreenX() const { return FMapX - SLogicsCore->ScreenMapX(); }

void TUIRole::ChangeDirection(qint32 direction) {
    FDirection = direction;
    ChangeScaleX(direction);
    UpdateRolePosition();
}

void TUIRole::UpdateView() {
    Update();
    UpdateRolePosition();
}

// Mirrored, the picture lies to the left of the figure's own origin: its feet stay where they are.
void TUIRole::UpdateRolePosition() {
    if (!FCurrentSequence) return;
    const TBounds box = FCurrentSequence->Evaluate({Numbers::ToInt(FMapX), Numbers::ToInt(FMapY)});
    const TCoordinate feet = FCurrentFrame ? FCurrentFrame->Pivot() : TCoordinate();
    const qint32 mirrored = FDirection < 0 ? 2 * feet.X() : 0;
    // With the pivot at 40 and a size of 0.65, facing right adds 14 and the scaled feet lie 26
    // further, 40 in all; facing left adds 80 - 14 = 66 and the feet lie 26 back, again 40.
    Move(box.X() - SLogicsCore->ScreenMapX() + mirrored + (1 - FSize) * FDirection * feet.X(),
         box.Y() + (1 - FSize) * feet.Y());
}

void TUIRole::CentreOnPivot(DisplayNode* label) const {
    if (!FCurrentFrame || FCurrentFrame->Pivot().X() == FPivotXStore) return;
    // Pivot 40 and a label 60 wide give 10 facing right and -70 facing left.
    label->SetX(FDirection * FCurrentFrame->Pivot().X() - label->Width() / 2);
}
