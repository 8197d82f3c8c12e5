#pragma once

#include "Platform/Text.h"

namespace STRING_INHERITPRACTICE {
inline constexpr Text INHERIT_LIFE = u"Vida Máxima";
inline constexpr Text INHERIT_FORTION01 = u"O herói não pode absorver mais potencial agora.";
inline constexpr Text INHERIT_FORTION11 = u"O talento atual é %0 (%1). Trocar mesmo assim?";
inline constexpr Text INHERIT_GOLD = u"ouro";
inline constexpr Text STRING_NotOpen = u"Indisponivel";
inline constexpr Text FORMAT_Potential = u"Potencial %0";
// Potential experience: what there is, what the chosen items add, and what the next level needs.
inline constexpr Text FORMAT_Experience = u"<font color='#ffffff'>%0</font><font color='#00CC33'>(+%1)/</font>"
                                          u"<font color='#ffffff'>%2</font>";
} // namespace STRING_INHERITPRACTICE
