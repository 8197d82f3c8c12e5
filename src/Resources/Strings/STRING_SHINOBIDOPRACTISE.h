/*
 * Words the player's own position in a list, or that there is none yet.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_SHINOBIDOPRACTISE {
inline constexpr Text FORMAT_Own = u"Sua posição: %1";
inline constexpr Text STRING_NoPlace = u"Você ainda não está na lista.";
} // namespace STRING_SHINOBIDOPRACTISE
