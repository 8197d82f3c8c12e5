/*
 * Accepts items that are not a TEquipment by their dynamic type, and gives them a layout of their
 * own.
 */
#pragma once

#include "Rendering/Overlayers/TOverlayerInventory.h"

// Goods: whatever isn't worn.
class TOverlayerAppliance : public TOverlayerInventory {
public:
    void Construct(TUIComponent* parent, quint32 module);

protected:
    bool ContextVerificate(const TInventory& item) const override { return !dynamic_cast<const TEquipment*>(&item); }
    void EvaluationPerform_Context() override;
};
