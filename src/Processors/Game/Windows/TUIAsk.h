#pragma once

#include "Processors/Game/Windows/TUIWindowConfirmation.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"

// Asks the player before something is done. The dialog is made with the first question.
class TUIAsk {
public:
    void Ask(TUIComponent* parent, const QString& question, std::function<void()> agreed, bool markedUp = false) {
        if (!FDialog) {
            FDialog = Create<TUIWindowConfirmation>(parent);
            TUtilityUIWindow::SetupWindowConfirmation(FDialog);
            FDialog->Centre();
        }
        if (markedUp) FDialog->SetHtml(question);
        else FDialog->SetText(question);
        FDialog->OnOK = [agreed = std::move(agreed)](auto*) { agreed(); };
        FDialog->SetVisible(true);
    }
    void Hide() { // it is not answered any more
        if (FDialog) FDialog->SetVisible(false);
    }

private:
    Ref<TUIWindowConfirmation> FDialog;
};
