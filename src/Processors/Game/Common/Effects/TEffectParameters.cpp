/*
 * Gives a text style its default look, and brings both kinds of parameters back to a state in
 * which they can be filled again.
 */
#include "Processors/Game/Common/Effects/TEffectParameters.h"

#include "Foundation/Fonts/TFontCore.h"

using namespace CONST_EFFECT;

TEffectTextParameters::TEffectTextParameters() {
    SFontCore->FontSelect(FFont, TEXT_DEFAULT_FontSetName, TEXT_DEFAULT_FontSetSize, TEXT_DEFAULT_FontSetBold);
    FFontEffect.SetAntiAliased(true);
    FFontEffect.SetOutlined(true);
    FFontEffect.SetOutlineSize(TEXT_DEFAULT_OutlineSize);
    FFontEffect.SetOutlineColor(OUTLINECOLOR_Black);
    FFontEffect.SetOutlineIntensity(TEXT_DEFAULT_OutlineIntensity);
    FFontEffect.SetShadowed(true);
    FFontEffect.SetShadowDistance(TEXT_DEFAULT_ShadowDistance);
    FFontEffect.SetShadowAngle(TEXT_DEFAULT_ShadowAngle);
    FFontEffect.SetShadowBlur(TEXT_DEFAULT_ShadowBlur);
    FFontEffect.SetShadowColor(TEXT_DEFAULT_ShadowColor);
}

// All three lists go together, since entry i of each describes the same range. Font and outline
// stay.
void TEffectTextParameters::Clear() {
    FEffectTextFormats.clear();
    FFormatsBeginIndex.clear();
    FFormatsEndIndex.clear();
}

void TEffectCoordinateParameters::Reset() {
    // Kept aside because the assignment below puts every field back to its initial value.
    const TCoordinate destination = FCoordinateDestination;
    *this = {};
    FCoordinateDestination = destination;
}
