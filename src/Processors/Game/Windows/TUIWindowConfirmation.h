#pragma once

#include "Processors/Game/Windows/TUIWindow.h"

// A question with OK and Cancel, and a check box for those who don't want to be asked again.
class TUIWindowConfirmation : public TUIWindowOf<TUIWindowConfirmation> {
public:
    std::function<void(TUIWindowConfirmation*, bool selected)> OnCheckBoxSelected;

    void Construct(TUIComponent* parent);
    void NCButtonCloseOnClick() override;

    void SetCheckBox(bool shown);
    void SetCheckBoxInfo(const QString& text);
    // The state stays until the owner or the player changes it; the tick is only its look.
    bool IsSelected() const { return FIsSelected; }
    void SetIsSelected(bool selected) { FIsSelected = selected; }
    void SetSelectedOrNot(bool ticked);

protected:
    void ConstruceComponentTextfield() override { ConstructMessage(); }
    void ConstructComponentMovieClip() override;
    void Accepted() override;

private:
    void ButtonCheckBoxOnClick();

    Ptr<TimelineClip> FCheckBox, FUnselected, FSelected;
    Ptr<TextField> FCheckBoxInfo;
    bool FIsSelected = false;
};
