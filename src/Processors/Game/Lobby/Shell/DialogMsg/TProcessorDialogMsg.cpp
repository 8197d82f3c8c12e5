/*
 * Keeps one text and shows it in an information window. While the window has no scene, ImportText
 * only stores the text; ResourcesPerform_UIDispatch sets the window up and then imports the stored
 * text again.
 */
#include "Processors/Game/Lobby/Shell/DialogMsg/TProcessorDialogMsg.h"

#include "Processors/Game/Windows/TUtilityUIWindow.h"

void TProcessorDialogMsg::Construct(TUIComponent* parent) {
    TProcessor::Construct(parent);
    FWindow = Create<TUIWindowInformation>(this);
    FWindow->OnOK = [this](auto*) { WindowOnOK(); };
    FWindow->Centre();
}

void TProcessorDialogMsg::ResourcesPerform_UIDispatch() {
    TUtilityUIWindow::SetupWindowInformation(FWindow);
    TProcessor::ResourcesPerform_UIDispatch();
    if (!FText.isEmpty()) ImportText(FText);
}

void TProcessorDialogMsg::ImportText(const QString& text) {
    FText = text;
    if (!FWindow->Scene()) return;
    FWindow->SetText(text);
    FWindow->SetVisible(true);
}

void TProcessorDialogMsg::WindowOnOK() {
    // Cleared before ClickFun runs, so that a text which the handler imports is kept.
    FText.clear();
    if (ClickFun) ClickFun(this);
}
