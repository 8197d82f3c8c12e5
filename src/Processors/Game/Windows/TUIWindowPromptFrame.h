/*
 * Holds a count and its maximum for a dialog that reports to a single Callback instead of the
 * owner's OnOK. SetCount needs the field, so it can be called only after the set-up.
 */
#pragma once

#include "Components/Standard/TUIButton.h"
#include "Processors/Game/Windows/TUIWindow.h"

// Asks how many, from 1 up to a maximum.
class TUIWindowPromptFrame : public TUIWindow {
public:
    // Called while the dialog is still shown, and before the count goes back to 1.
    std::function<void(qint32 count)> Callback; // with OK

    void Construct(TUIComponent* parent);

    qint32 Count() const { return FCount; }
    void SetCount(qint32 count);
    qint32 MaxCount() const { return FMaxCount; }
    // With a count of 7, a new maximum of 5 leaves 7 standing until SetCount runs again.
    void SetMaxCount(qint32 count); // the count follows with its next change

protected:
    void ConstruceComponentTextfield() override;
    void ConstructComponentButtons() override;
    void Accepted() override;
    void Refused() override;

private:
    void ShowWhatIsLeft();
    void CountOnChange();
    void ButtonReduceOnClick() { SetCount(FCount - 1); }
    void ButtonAddOnClick() { SetCount(FCount + 1); }
    void ButtonMaxOnClick() { SetCount(FMaxCount); }

    Ptr<TextField> FTextCount;
    TUIButton FButtonReduce, FButtonAdd;
    qint32 FCount = 1, FMaxCount = 0;
};
