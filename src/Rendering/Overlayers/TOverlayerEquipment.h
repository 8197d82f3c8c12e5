#pragma once

#include "Rendering/Overlayers/TOverlayerInventory.h"

// A piece of equipment: its attributes, its gems and its suit. Rings and medals too.
class TOverlayerEquipment : public TOverlayerWorn {
protected:
    QList<quint32> ContextSnapshot() const override;
    void EvaluationPerform_Context() override;

private:
    void EvaluationPerform_AppendAttributes(const TEquipment& item);
    void EvaluationPerform_GiftedStoneItems(const TEquipment& item);
    void EvaluationPerform_SuitAttributes(const TEquipment& item);
};
