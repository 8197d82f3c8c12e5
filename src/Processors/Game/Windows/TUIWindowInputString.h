#pragma once

#include "Processors/Game/Windows/TUIDefaultText.h"
#include "Processors/Game/Windows/TUIWindow.h"

// Asks for a line of text, which OK brings along.
class TUIWindowInputString : public TUIWindowOf<TUIWindowInputString, const QString& /*text*/> {
public:
    void Construct(TUIComponent* parent) { TUIWindow::Construct(parent, 310, 190); }
    void SetVisible(bool visible) override;
    void NCButtonCloseOnClick() override { Refused(); }

    const QString& EditorString() const { return FEditorString.Text(); } // shown until the player types
    void SetEditorString(const QString& text) { FEditorString.SetText(text); }
    void SetFocus() { FocusOn(FTextField); }

protected:
    void ConstruceComponentTextfield() override;
    void Accepted() override { Accept(Text()); }

private:
    TUIDefaultText FEditorString;
};
