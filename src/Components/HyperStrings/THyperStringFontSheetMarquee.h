/*
 * Declares a font sheet that hangs its own link styles on the routine table of its base. The
 * routines are private, as they are reached through their registration in Construct.
 */
#pragma once

#include "Rendering/HyperStrings/THyperStringFontSheet.h"

// The fonts of the banners.
class THyperStringFontSheetMarquee : public THyperStringFontSheet {
public:
    // For URLs only; characters and heroes bring their own colours.
    static constexpr quint32 FONT_ColorURL = 0xFF80C0FF;
    static constexpr qint32 FONT_DefaultSize = 16;

    // Runs the base's Construct itself, so call just this one.
    void Construct();

private:
    void FontingPerform_LinkURL(const THyperStringElementLinkURL& element, TFont& font, TFontEffect& effect);
    void FontingPerform_LinkCharacter(const THyperStringElementLinkCharacter& element, TFont& font,
                                      TFontEffect& effect);
    void FontingPerform_LinkHero(const THyperStringElementLinkHero& element, TFont& font, TFontEffect& effect);
    void FontingPerform_LinkEvent(const THyperStringElementLinkEvent& element, TFont& font, TFontEffect& effect);
};
