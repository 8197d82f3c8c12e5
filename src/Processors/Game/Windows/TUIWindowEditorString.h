#pragma once

#include "Processors/Game/Windows/TUIWindow.h"

// Asks for a line of text under a title and a label.
class TUIWindowEditorString : public TUIWindowOf<TUIWindowEditorString> {
public:
    void Construct(TUIComponent* parent) { TUIWindow::Construct(parent, 310, 190); }
    void NCButtonCloseOnClick() override { Refused(); }

    // For the set-up. An empty one leaves what the looks have.
    const QString& EditorCaption() const { return FEditorCaption; }
    void SetEditorCaption(const QString& caption) { FEditorCaption = caption; }
    const QString& EditorLabel() const { return FEditorLabel; }
    void SetEditorLabel(const QString& label) { FEditorLabel = label; }

    QString Label() const { return FLabel->Text(); }
    void SetLabel(const QString& label) { FLabel->SetText(label); }
    QString Value() const { return FText->Text(); } // stays until the owner sets another
    void SetValue(const QString& value) { FText->SetText(value); }
    // What the player can type: "0-9", and how much of it.
    QString Restrict() const { return FText->AllowedCharacters(); }
    void SetRestrict(const QString& characters) { FText->SetAllowedCharacters(characters); }
    quint32 MaxChars() const { return quint32(FText->MaxLength()); }
    void SetMaxChars(quint32 count) { FText->SetMaxLength(int(count)); }
    void SetFocus() { FocusOn(FText); }

protected:
    void ConstruceComponentTextfield() override;

private:
    Ptr<TextField> FCaption, FLabel, FText;
    QString FEditorCaption, FEditorLabel;
};
