/*
 * Sets up the default font and effect of the banners and registers one routine for each of four
 * kinds of link. Each routine starts from the default font and effect and then changes only what
 * sets its link apart, so a change to the defaults reaches the links too. All four underline; they
 * differ in colour, and only URLs are bold.
 */
#include "Components/HyperStrings/THyperStringFontSheetMarquee.h"

#include "Foundation/Fonts/TFontCore.h"
#include "Resources/Constants/CONST_EFFECT.h"

void THyperStringFontSheetMarquee::Construct() {
    THyperStringFontSheet::Construct();
    SFontCore->FontSelect(FFontDefault, CONST_EFFECT::TEXT_DEFAULT_FontSetName);
    // Set after the font set is selected, so that this size is the one that stands.
    FFontDefault.SetSize(FONT_DefaultSize);
    FFontEffectDefault.SetAntiAliased(true);
    FFontEffectDefault.SetOutlined(true);
    FFontEffectDefault.SetShadowed(true);
    FontingRegisterRoutine<&THyperStringFontSheetMarquee::FontingPerform_LinkURL>(this);
    FontingRegisterRoutine<&THyperStringFontSheetMarquee::FontingPerform_LinkCharacter>(this);
    FontingRegisterRoutine<&THyperStringFontSheetMarquee::FontingPerform_LinkHero>(this);
    FontingRegisterRoutine<&THyperStringFontSheetMarquee::FontingPerform_LinkEvent>(this);
}

void THyperStringFontSheetMarquee::FontingPerform_LinkURL(const THyperStringElementLinkURL&, TFont& font,
                                                          TFontEffect& effect) {
    // Must come first: it fills in the defaults, and the settings below go on top of them.
    FontingPerform_Default(font, effect);
    font.SetBold(true);
    font.SetUnderline(true);
    font.SetColor(FONT_ColorURL);
}

void THyperStringFontSheetMarquee::FontingPerform_LinkCharacter(const THyperStringElementLinkCharacter& element,
                                                                TFont& font, TFontEffect& effect) {
    FontingPerform_Default(font, effect);
    // The colour comes from the element, so two characters in one message can differ.
    font.SetColor(element.Color());
    font.SetUnderline(true);
}

void THyperStringFontSheetMarquee::FontingPerform_LinkHero(const THyperStringElementLinkHero& element, TFont& font,
                                                           TFontEffect& effect) {
    FontingPerform_Default(font, effect);
    font.SetColor(element.Color());
    font.SetUnderline(true);
}

void THyperStringFontSheetMarquee::FontingPerform_LinkEvent(const THyperStringElementLinkEvent&, TFont& font,
                                                            TFontEffect& effect) {
    FontingPerform_Default(font, effect);
    // No colour is set here, so an event link is told from plain text by its underline alone.
    font.SetUnderline(true);
}
