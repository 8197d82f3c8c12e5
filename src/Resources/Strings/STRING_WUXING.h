#pragma once

#include "Resources/FixedList.h"

namespace STRING_WUXING {
inline constexpr FixedList STRING_Elements{u"Metal", u"Madeira", u"Água", u"Fogo", u"Terra"};
inline constexpr Text FORMAT_Level = u"Nv. %1";
inline constexpr Text FORMAT_Exp = u"%1/%2";
inline constexpr Text FORMAT_Tip = u"%1 Nv. %2\n";
inline constexpr Text STRING_Next = u"Próximo nível: ";
inline constexpr Text STRING_Beats = u"Vence: ", STRING_Loses = u"Perde: ", STRING_Helps = u"Ajuda: ";
inline constexpr Text STRING_Highest = u"máximo";
} // namespace STRING_WUXING
