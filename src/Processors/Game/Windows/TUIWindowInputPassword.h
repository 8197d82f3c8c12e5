#pragma once

#include "Processors/Game/Windows/TUIWindow.h"

// Asks for a password of up to four digits. OK brings the dialog's context along.
class TUIWindowInputPassword : public TUIWindowOf<TUIWindowInputPassword, const std::any&> {
public:
    void Construct(TUIComponent* parent);
    void SetVisible(bool visible) override;

    // What was typed, until the dialog is shown again. Set before the set-up: what the field shows at first.
    const QString& Password() const { return FPassword; }
    void SetPassword(const QString& password) { FPassword = password; }
    void Reset() { FTF_InputPassword->SetText({}); }

protected:
    void ConstruceComponentTextfield() override;
    void Accepted() override;
    void Refused() override;

private:
    void InputOnChange() { FPassword = FTF_InputPassword->Text(); }

    Ptr<TextField> FTF_InputPassword;
    QString FPassword;
};
