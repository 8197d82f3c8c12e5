#pragma once

#include "Platform/Text.h"

namespace STRING_SUPERHERO {
inline constexpr Text STRING_Enlist = u"Despertar", STRING_Choose = u"Ver";
inline constexpr Text STRING_Missing = u"Você ainda não tem este herói.";
inline constexpr Text FORMAT_Becomes = u"Vira %1";
} // namespace STRING_SUPERHERO
