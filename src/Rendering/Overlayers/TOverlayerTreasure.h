#pragma once

#include "Rendering/Overlayers/TOverlayerInventory.h"

// A treasure: what it adds, and its description.
class TOverlayerTreasure : public TOverlayerWorn {
public:
    void Construct(TUIComponent* parent, quint32 module);

protected:
    QList<quint32> ContextSnapshot() const override;
    void EvaluationPerform_Context() override;
};
