/*
 * Supplies the Portuguese names of the five elements and the pieces from which a tip about one is
 * joined.
 */
#pragma once

#include "Resources/FixedList.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_WUXING {
using STRING_PHRASES::FORMAT_Exp, STRING_PHRASES::FORMAT_ShortLevel;
// Read by position, from 0 for metal to 4 for earth.
inline constexpr FixedList STRING_Elements{u"Metal", u"Madeira", u"Água", u"Fogo", u"Terra"};
inline constexpr Text FORMAT_Tip = u"%1 Nv. %2\n";
inline constexpr Text STRING_Next = u"Próximo nível: ";
inline constexpr Text STRING_Beats = u"Vence: ", STRING_Loses = u"Perde: ", STRING_Helps = u"Ajuda: ";
inline constexpr Text STRING_Highest = u"máximo";
} // namespace STRING_WUXING
