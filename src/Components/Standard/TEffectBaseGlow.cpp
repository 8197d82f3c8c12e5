/*
 * Makes a node pulse by replacing its filters with a new glow at each Run, whose width follows a
 * sine. The angle carries over between steps until Reset.
 */
#include "Components/Standard/TEffectBaseGlow.h"

#include <cmath>

void TEffectBaseGlow::SetParameters(DisplayNode* source, quint32 color, double alpha, std::function<void()> callBack) {
    FSource = source;
    FColor = QColor(color & 0xFFFFFF);
    FColor.setAlphaF(float(std::clamp(alpha, 0.0, 1.0)));
    CallBack = std::move(callBack);
}

void TEffectBaseGlow::Run() {
    FIsRunOver = true;
    // Maps the sine to 0 to 32: angle 0 gives 16.
    const double width = (std::sin(FAngle) + 1) / 2 * GLOWMAXWIDTH;
    FAngle += SPEED;
    if (FSource) FSource->SetFilters({Create<GlowFilter>(FColor, width, width).Get()});
}

void TEffectBaseGlow::Stop() {
    if (FSource) {
        FSource->SetFilters({});
        Reset();
    }
    if (CallBack) CallBack();
}

void TEffectBaseGlow::Reset() {
    FIsRunOver = false;
    FAngle = 0;
}
