/*
 * Carries the settings of an effect from whoever asks for it to whoever sets it up. One class
 * holds the look of a text, the other its place, times and velocities. Both are plain values that
 * start with the defaults of CONST_EFFECT and check nothing that is set.
 */
#pragma once

#include "Foundation/Common/TCoordinate.h"
#include "Foundation/Fonts/TFont.h"
#include "Foundation/Fonts/TFontEffect.h"
#include "Resources/Constants/CONST_EFFECT.h"

// How a floating text looks: outlined, with a shadow, in the font of all floating texts. Each format holds for the
// characters from its begin index up to its end index.
class TEffectTextParameters {
public:
    // Fills in font, outline and shadow, but no formats: without any, the text has one look
    // throughout.
    TEffectTextParameters();

    TFont& Font() { return FFont; }
    const TFont& Font() const { return FFont; }
    TFontEffect& FontEffect() { return FFontEffect; }
    const TFontEffect& FontEffect() const { return FFontEffect; }

    // The lists are handed out to be changed in place. Whoever appends a format must append its
    // begin and its end as well, so that the three stay in step.
    QList<TextFormat>& EffectTextFormats() { return FEffectTextFormats; }
    const QList<TextFormat>& EffectTextFormats() const { return FEffectTextFormats; }
    QList<quint32>& FormatsBeginIndex() { return FFormatsBeginIndex; }
    const QList<quint32>& FormatsBeginIndex() const { return FFormatsBeginIndex; }
    QList<quint32>& FormatsEndIndex() { return FFormatsEndIndex; }
    const QList<quint32>& FormatsEndIndex() const { return FFormatsEndIndex; }
    void Clear(); // the formats and their ranges

private:
    TFont FFont;
    TFontEffect FFontEffect;
    QList<TextFormat> FEffectTextFormats;
    QList<quint32> FFormatsBeginIndex, FFormatsEndIndex;
};

// How an effect moves and fades. Times are milliseconds, velocities pixels a second.
class TEffectCoordinateParameters {
public:
    const TCoordinate& CoordinateSource() const { return FCoordinateSource; }
    const TCoordinate& CoordinateDestination() const { return FCoordinateDestination; } // for flying icons
    // X and Y are those of the source, not of the destination.
    qint32 X() const { return FCoordinateSource.X(); }
    qint32 Y() const { return FCoordinateSource.Y(); }
    qint32 FadeInTicks() const { return FFadeInTicks; }
    qint32 FadeOutTicks() const { return FFadeOutTicks; }
    qint32 SustainTicks() const { return FSustainTicks; }
    // A velocity of 50 covers 100 pixels in 2000 milliseconds.
    qint32 VelocityX() const { return FVelocityX; }
    qint32 VelocityY() const { return FVelocityY; }
    // The first is when the pause begins, the second how long it lasts: 300 and 200 hold the
    // effect from 300 to 500 after its start.
    qint32 PauseTicks() const { return FPauseTicks; }
    qint32 PauseSustainTicks() const { return FPauseSustainTicks; }
    bool IsShakeEffect() const { return FIsShakeEffect; }
    bool IsScale() const { return FIsScale; }
    bool IsParallelOutput() const { return FIsParallelOutput; }

    void SetCoordinateSource(const TCoordinate& source) { FCoordinateSource = source; }
    void SetCoordinateDestination(const TCoordinate& destination) { FCoordinateDestination = destination; }
    // Changes one coordinate of the source and leaves the other as it is.
    void SetX(qint32 x) { FCoordinateSource.SetX(x); }
    void SetY(qint32 y) { FCoordinateSource.SetY(y); }
    void SetFadeInTicks(qint32 ticks) { FFadeInTicks = ticks; }
    void SetFadeOutTicks(qint32 ticks) { FFadeOutTicks = ticks; }
    void SetSustainTicks(qint32 ticks) { FSustainTicks = ticks; }
    void SetVelocityX(qint32 velocity) { FVelocityX = velocity; }
    void SetVelocityY(qint32 velocity) { FVelocityY = velocity; }
    void SetPauseTicks(qint32 ticks) { FPauseTicks = ticks; }
    void SetPauseSustainTicks(qint32 ticks) { FPauseSustainTicks = ticks; }
    void SetIsShakeEffect(bool shakes) { FIsShakeEffect = shakes; }
    void SetIsScale(bool scales) { FIsScale = scales; }
    void SetIsParallelOutput(bool parallel) { FIsParallelOutput = parallel; }

    // Copies every field, the destination included, which Reset would keep.
    void Assign(const TEffectCoordinateParameters& source) { *this = source; }
    void Reset(); // the destination stays

private:
    // The source has a starting point of its own, 620 by 355, and Reset returns to it.
    TCoordinate FCoordinateSource{620, 355}, FCoordinateDestination;
    // These initial values serve twice: for a new object and for Reset, which assigns a fresh one.
    // A field added here needs its initial value here too.
    qint32 FFadeInTicks = CONST_EFFECT::TEXT_DEFAULT_FadeInTicks;
    qint32 FFadeOutTicks = CONST_EFFECT::TEXT_DEFAULT_FadeOutTicks;
    qint32 FSustainTicks = CONST_EFFECT::TEXT_DEFAULT_SustainTicks;
    qint32 FVelocityX = CONST_EFFECT::TEXT_DEFAULT_VelocityX;
    qint32 FVelocityY = CONST_EFFECT::TEXT_DEFAULT_VelocityY;
    qint32 FPauseTicks = CONST_EFFECT::TEXT_DEFAULT_PauseTicks;
    qint32 FPauseSustainTicks = CONST_EFFECT::TEXT_DEFAULT_PauseSustainTicks;
    bool FIsShakeEffect = CONST_EFFECT::TEXT_DEFAULT_IsShakeEffect;
    bool FIsScale = CONST_EFFECT::TEXT_DEFAULT_IsScale;
    bool FIsParallelOutput = CONST_EFFECT::TEXT_DEFAULT_IsParallelOutput;
};
