/*
 * Holds one question with its action, and runs the action at once for kinds the player has ticked
 * off.
 */
#include "Components/Standard/TUIConfirmOnce.h"

#include "Utilities/UI/TUtilityUIWindow.h"

void TUIConfirmOnce::Perform_UIDispatch() {
    Centre();
    TUtilityUIWindow::SetupWindowConfirmation(this);
    SetCheckBox(true);
}

void TUIConfirmOnce::Ask(qint32 kind, const QString& question, std::function<void()> action) {
    if (FAskedNoMore.contains(kind)) return action();
    FKind = kind;
    FAction = std::move(action);
    SetIsSelected(false);
    SetSelectedOrNot(false);
    SetText(question);
    SetVisible(true);
}

void TUIConfirmOnce::Accepted() {
    if (IsSelected()) FAskedNoMore.insert(FKind);
    TUIWindowConfirmation::Accepted();
    // FAction is emptied before the call, so an action that asks again does not lose its new one.
    if (const auto action = std::exchange(FAction, {})) action();
}
