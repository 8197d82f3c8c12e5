#pragma once

#include "Components/Standard/TUIGauge.h"

// Its bar slides in from the left, or grows to the right.
class TUIGaugeHorizontal : public TUIGauge {
protected:
    void RenderingPerform_Gauge() override;
};
