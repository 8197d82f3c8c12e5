#pragma once

#include "Platform/Text.h"

namespace STRING_SUPERHERO {
inline constexpr Text STRING_Choose = u"Ver";
inline constexpr Text STRING_Missing = u"Você ainda não tem este herói.";
} // namespace STRING_SUPERHERO
