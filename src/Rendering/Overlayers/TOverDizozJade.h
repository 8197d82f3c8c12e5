#pragma once

#include "Rendering/Overlayers/TOverlayerAppliance.h"

// A master stone: how far it has grown.
class TOverDizozJade : public TOverlayerAppliance {
protected:
    QList<quint32> ContextSnapshot() const override;
    void EvaluationPerform_Context() override;
};
