#pragma once

#include "Components/Standard/TUISlot.h"
#include "Processors/Game/Windows/TUIWindow.h"

// Asks how many of an item, which it shows.
class TUIWindowEditor : public TUIWindowOf<TUIWindowEditor> {
public:
    std::function<void(TUIWindowEditor*)> OnMax; // the owner knows what the most is

    void Construct(TUIComponent* parent, quint32 module); // the item's picture goes with this module
    void NCButtonCloseOnClick() override { Refused(); }

    // For the set-up. An empty one leaves what the looks have.
    const QString& EditorCaption() const { return FEditorCaption; }
    void SetEditorCaption(const QString& caption) { FEditorCaption = caption; }
    const QString& ButtonMaxCaption() const { return FButtonMaxCaption; }
    void SetButtonMaxCaption(const QString& caption) { FButtonMaxCaption = caption; }

    Ptr<TInventory> Context() const { return FUISlot->Context(); }
    void SetContext(TInventory* item) { FUISlot->SetContext(item); }
    QString Label() const { return FLabel->Text(); }
    void SetLabel(const QString& label) { FLabel->SetText(label); }
    QString Quantity() const { return FQuantity->Text(); }
    void SetQuantity(const QString& quantity) { FQuantity->SetText(quantity); }
    void SetCountVisible(bool visible) { FQuantity->SetVisible(visible); }

    // What is typed stays between Min and Max, and CanUseMax if there is one; a value that is set only heeds the last.
    quint32 Value() const;
    void SetValue(quint32 value);
    qint32 Max() const { return FMax; }
    void SetMax(qint32 max) { FMax = max; }
    qint32 Min() const { return FMin; }
    void SetMin(qint32 min) { FMin = min; }
    qint32 CanUseMax() const { return FCanUseMax; }
    void SetCanUseMax(qint32 max) { FCanUseMax = max; }
    TimelineClip* ButtonMax() const { return FButtonMax; }
    void SetFocus() { FocusOn(FText); }

protected:
    void ConstruceComponentTextfield() override;
    void ConstructComponentButtons() override;
    void ConstructComponentMovieClip() override;

private:
    void TextOnChange();
    void ButtonMaxOnClick();

    Ptr<TextField> FCaption, FLabel, FQuantity, FText;
    Ptr<TimelineClip> FButtonMax;
    TUISlot* FUISlot = nullptr;
    QString FEditorCaption, FButtonMaxCaption;
    qint32 FMax = 0, FMin = 0, FCanUseMax = 0;
};
