/*
 * Holds the settings for smoothing, gradient, outline and shadow of drawn text. Setters bring a
 * value within its limits where it has some and pass it to Change together with the stored field;
 * Effects then turns the whole into what the drawing takes. The values lie in one struct, so that
 * they can be compared and assigned together.
 */
#pragma once

#include "Foundation/Common/Stubs/TStubModification.h"
#include "Platform/Display/TextFormat.h"

#include <algorithm>
#include <numbers>

// What is done to the glyphs of a text that the client draws; belongs and tells like TFont. A value outside its limits
// is moved to the nearest.
class TFontEffect : public TModifiable {
public:
    explicit TFontEffect(TStubModification* modification = nullptr) : TModifiable(modification) {}

    bool AntiAliased() const { return FValues.AntiAliased; }
    void SetAntiAliased(bool on) { Change(FValues.AntiAliased, on); }

    // The switch is separate from its values. Colours set while it is off are kept and go through
    // Change all the same, and Effects passes them on once it is on.
    bool Gradiented() const { return FValues.Gradiented; }
    quint32 GradientColorBegin() const { return FValues.GradientColorBegin; }
    quint32 GradientColorCenter() const { return FValues.GradientColorCenter; }
    quint32 GradientColorEnd() const { return FValues.GradientColorEnd; }
    quint32 GradientCenter() const { return FValues.GradientCenter; }    // 0 to 255, on the way from begin to end
    double GradientRotation() const { return FValues.GradientRotation; } // radians; pi/2: from top to bottom
    void SetGradiented(bool on) { Change(FValues.Gradiented, on); }
    void SetGradientColorBegin(quint32 color) { Change(FValues.GradientColorBegin, color); }
    void SetGradientColorCenter(quint32 color) { Change(FValues.GradientColorCenter, color); }
    void SetGradientColorEnd(quint32 color) { Change(FValues.GradientColorEnd, color); }
    // Unsigned, so it needs an upper limit only: 300 becomes 255, and so does a -1 converted on
    // the way in.
    void SetGradientCenter(quint32 center) { Change(FValues.GradientCenter, std::min(center, 255U)); }
    // Taken as it is, without a limit or reduction to one turn.
    void SetGradientRotation(double rotation) { Change(FValues.GradientRotation, rotation); }

    bool Outlined() const { return FValues.Outlined; }
    qint32 OutlineSize() const { return FValues.OutlineSize; } // pixels
    quint32 OutlineColor() const { return FValues.OutlineColor; }
    qint32 OutlineIntensity() const { return FValues.OutlineIntensity; } // 0 to 16
    void SetOutlined(bool on) { Change(FValues.Outlined, on); }
    // -3 becomes 0; there is no upper limit.
    void SetOutlineSize(qint32 size) { Change(FValues.OutlineSize, std::max(size, 0)); }
    void SetOutlineColor(quint32 color) { Change(FValues.OutlineColor, color); }
    // Limited before Change compares: at 16, a call with 20 brings 16 again and so is no change.
    void SetOutlineIntensity(qint32 intensity) { Change(FValues.OutlineIntensity, std::clamp(intensity, 0, 16)); }

    bool Shadowed() const { return FValues.Shadowed; }
    qint32 ShadowDistance() const { return FValues.ShadowDistance; } // pixels
    qint32 ShadowAngle() const { return FValues.ShadowAngle; }       // degrees
    qint32 ShadowBlur() const { return FValues.ShadowBlur; }         // pixels
    quint32 ShadowColor() const { return FValues.ShadowColor; }
    void SetShadowed(bool on) { Change(FValues.Shadowed, on); }
    void SetShadowDistance(qint32 distance) { Change(FValues.ShadowDistance, std::max(distance, 0)); }
    // Neither limited nor reduced: 405 stays 405.
    void SetShadowAngle(qint32 angle) { Change(FValues.ShadowAngle, angle); }
    void SetShadowBlur(qint32 blur) { Change(FValues.ShadowBlur, std::max(blur, 0)); }
    void SetShadowColor(quint32 color) { Change(FValues.ShadowColor, color); }

    // One Change for the whole struct instead of one per value. The source's values have been
    // through its setters, so they need no new limiting. Whom this object tells is not among the
    // values and stays as it was.
    void Assign(const TFontEffect& source) { Change(FValues, source.FValues); }
    TextEffects Effects() const;

private:
    // With the four switches off, a new object asks for no effect. The other defaults show as soon
    // as a switch is turned on.
    struct TValues {
        bool AntiAliased = false, Gradiented = false, Outlined = false, Shadowed = false;
        quint32 GradientColorBegin = 0xFF6060FF, GradientColorCenter = 0xFFE0E0FF, GradientColorEnd = 0xFF4040FF;
        // Just under the middle, 127 of 255.
        quint32 GradientCenter = 127;
        double GradientRotation = std::numbers::pi / 2;
        qint32 OutlineSize = 2, OutlineIntensity = 8;
        quint32 OutlineColor = 0xFF000000;
        qint32 ShadowDistance = 2, ShadowAngle = 45, ShadowBlur = 2;
        // The alpha 0x80 is 128 of 255, about half transparent.
        quint32 ShadowColor = 0x80000000;
        // Defaulted, so a member added later is compared too, and Assign notices a difference in
        // it.
        bool operator==(const TValues&) const = default;
    };
    TValues FValues;
};
