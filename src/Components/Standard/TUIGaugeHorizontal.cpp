/*
 * Adds the movement of the bar to the gauge, by scale or by position, and leaves label and frames
 * to the base class.
 */
#include "Components/Standard/TUIGaugeHorizontal.h"

#include "Platform/Numbers.h"
#include "Platform/Tween.h"

namespace {
constexpr double GrowTicks = 300;
} // namespace

void TUIGaugeHorizontal::RenderingPerform_Gauge() {
    if (FModeGauge == MODE_PROGRESS_PERCENTAGE && FIsScale) {
        // It shrinks at once.
        FUIProgressBar->SetScaleX(std::min(FUIProgressBar->ScaleX(), FRatio));
        // From 0.8 to 0.5 the scale is already 0.5 here; from 0.2 it grows to 0.5.
        Tweens::To<&DisplayNode::ScaleX, &DisplayNode::SetScaleX>(FUIProgressBar.Get(), FRatio, GrowTicks,
                                                                  Curves::CubicIn);
    } else if (FModeGauge == MODE_PROGRESS_PERCENTAGE) {
        const double width = FUIProgressBar->Width();
        // A bar 200 wide at 0.25 stands at 50 - 200 = -150, and a full one at 0.
        FUIProgressBar->SetX(Numbers::ToInt(width * FRatio) - width);
    }
    TUIGauge::RenderingPerform_Gauge();
}
