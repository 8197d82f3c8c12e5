#pragma once

#include "Foundation/Fonts/TFont.h"
#include "Platform/Session.h"
#include "Resources/Constants/CONST_FONTLIBRARY.h"

// Chooses a font from parallel lists in order of preference. Every name shows on every machine (Fonts.h), so the first
// one serves; without the other lists, size and boldness stay.
class TFontCore {
public:
    template <qsizetype N> void FontSelect(TFont& font, const FixedList<Text, N>& names) { font.SetName(names[0]); }
    template <qsizetype N> void FontSelect(TFont& font, const FixedList<Text, N>& names, const FixedList<int, N>& sizes,
                                           const FixedList<bool, N>& bolds) {
        FontSelect(font, names);
        font.SetSize(sizes[0]);
        font.SetBold(bolds[0]);
    }
};
inline constexpr Single<TFontCore> SFontCore;

static_assert(CONST_FONTLIBRARY::FONT_CLASSNAMES.Count() == 0, "modules can't bring fonts of their own");
