/*
 * Picks the font routine registered for an element's class, or the defaults.
 */
#include "Rendering/HyperStrings/THyperStringFontSheet.h"

void THyperStringFontSheet::FlushFont(const THyperStringElement& element, TFont& font, TFontEffect& effect) const {
    if (const auto& routine = FFontingRoutines.GetRoutineByIndex(FFontingClasses.GetIndexByInstance(element)))
        routine(element, font, effect);
    else FontingPerform_Default(font, effect);
}

// Overwrites font and effect as a whole, so that nothing remains of a pooled atom's last use.
void THyperStringFontSheet::FontingPerform_Default(TFont& font, TFontEffect& effect) const {
    font.Assign(FFontDefault);
    effect.Assign(FFontEffectDefault);
}
