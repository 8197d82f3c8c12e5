/*
 * Portuguese messages about awakening heroes: one not owned yet, none left to awaken, and a
 * success.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_SUPERHERO {
inline constexpr Text STRING_Look = u"Ver";
inline constexpr Text STRING_Missing = u"Você ainda não tem este herói.";
inline constexpr Text STRING_AllAwake = u"Todos os seus heróis já despertaram.";
inline constexpr Text STRING_Awakened = u"O herói despertou!";
} // namespace STRING_SUPERHERO
