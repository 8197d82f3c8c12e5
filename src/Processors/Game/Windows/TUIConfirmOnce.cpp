/*
 * Remembers for each kind of question the price up to which it needs no asking. Ask either runs
 * the action at once or keeps it until Accepted.
 */
#include "Processors/Game/Windows/TUIConfirmOnce.h"

#include "Processors/Game/Windows/TUtilityUIWindow.h"

void TUIConfirmOnce::Perform_UIDispatch() {
    Centre();
    TUtilityUIWindow::SetupWindowConfirmation(this);
    SetCheckBox(true);
}

void TUIConfirmOnce::Ask(qint32 kind, const QString& question, std::function<void()> action, quint32 price) {
    // Agreed to at 50, a kind passes at 50 or 30 and is asked again at 51.
    if (const auto most = FUnasked.find(kind); most != FUnasked.end() && price <= *most) {
        if (!HasJustChanged()) action(); // a double click on OK presses the button below it
        return;
    }
    FKind = kind;
    FPrice = price;
    FAction = std::move(action);
    SetIsSelected(false);
    SetSelectedOrNot(false);
    SetText(question);
    SetVisible(true);
}

void TUIConfirmOnce::Accepted() {
    if (IsSelected()) FUnasked[FKind] = FPrice;
    TUIWindowConfirmation::Accepted();
    // Taken out before it runs, so that an action which calls Ask again doesn't lose the new one.
    if (const auto action = std::exchange(FAction, {})) action();
}
