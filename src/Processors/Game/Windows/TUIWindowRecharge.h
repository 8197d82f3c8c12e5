#pragma once

#include "Platform/Display/SimpleButton.h"
#include "Processors/Game/Windows/TUIWindow.h"

// Tells the player that the gold does not suffice. OK leads to the top-up, without asking the owner.
class TUIWindowRecharge : public TUIWindowOf<TUIWindowRecharge> {
public:
    void Construct(TUIComponent* parent) { TUIWindow::Construct(parent, 310, 190); }
    void NCButtonCloseOnClick() override { Refused(); }

protected:
    void ConstruceComponentTextfield() override;
    void ConstructComponentButtons() override;
    void Accepted() override;

private:
    void ButtonCloseOnClick() { Refused(); }

    Ptr<SimpleButton> FButtonClose;
};
