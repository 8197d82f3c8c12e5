#pragma once

#include "Rendering/Overlayers/TOverlayerTreasure.h"

// An artifact: a talisman that also gives something from some of its levels on.
class TOverlayerDizozTreasure : public TOverlayerTreasure {
protected:
    void EvaluationPerform_Context() override;
};
