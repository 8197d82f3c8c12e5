#pragma once

#include "Components/Standard/TUISlot.h"
#include "Processors/Game/Windows/TUIWindow.h"

// Asks whether to pay what something costs: an item, and gold. The texts are the owner's, and so is the check.
class TUIWindowMaterialCost : public TUIWindowOf<TUIWindowMaterialCost> {
public:
    std::function<void(TInventory&, TUISlot*)> OnOverlay, OnOut; // the pointer, over the item

    void Construct(TUIComponent* parent, quint32 module); // the item's picture goes with this module

    Ptr<TInventory> Context() const { return FUISlot->Context(); }
    void SetContext(TInventory* item) { FUISlot->SetContext(item); } // none: an empty slot
    void SetLabel(const QString& label) { FLabel->SetText(label); }
    void SetQuantity(const QString& quantity) { FQuantity->SetText(quantity); }
    void SetGoldQuantity(const QString& quantity) { FGoldQuantity->SetText(quantity); }

protected:
    void ConstruceComponentTextfield() override;
    void ConstructComponentMovieClip() override;

private:
    void SlotOnOverlay(TInventory& item, TUISlot* slot) const;
    void SlotOnOut(TInventory& item, TUISlot* slot) const;

    Ptr<TextField> FLabel, FQuantity, FGoldQuantity;
    TUISlot* FUISlot = nullptr;
};
