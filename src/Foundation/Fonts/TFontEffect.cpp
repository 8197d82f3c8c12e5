/*
 * Translates the stored effect values into the TextEffects for drawing. A group that is switched
 * off is left at the defaults of TextEffects, whatever its values are.
 */
#include "Foundation/Fonts/TFontEffect.h"

TextEffects TFontEffect::Effects() const {
    TextEffects effects{.AntiAlias = FValues.AntiAliased};
    if (FValues.Gradiented) {
        // Unlike QColor(quint32), fromRgba keeps the alpha.
        effects.GradientBegin = QColor::fromRgba(FValues.GradientColorBegin);
        effects.GradientCentre = QColor::fromRgba(FValues.GradientColorCenter);
        effects.GradientEnd = QColor::fromRgba(FValues.GradientColorEnd);
        // 0 to 255 becomes 0 to 1: 127 gives about 0.498.
        effects.GradientCentreAt = FValues.GradientCenter / 255.0;
        // Radians become degrees: pi/2 gives 90.
        effects.GradientAngle = FValues.GradientRotation * 180 / std::numbers::pi;
    }
    if (FValues.Outlined) {
        effects.Outline = QColor::fromRgba(FValues.OutlineColor);
        effects.OutlineWidth = FValues.OutlineSize;
        effects.OutlineStrength = FValues.OutlineIntensity;
    }
    if (FValues.Shadowed) {
        effects.Shadow = QColor::fromRgba(FValues.ShadowColor);
        effects.ShadowDistance = FValues.ShadowDistance;
        effects.ShadowAngle = FValues.ShadowAngle;
        effects.ShadowBlur = FValues.ShadowBlur;
    }
    return effects;
}
