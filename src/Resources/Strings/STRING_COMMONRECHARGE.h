/*
 * Portuguese wording for an event that rewards gold purchases: the gold bought so far, the total
 * or range a reward asks for.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_COMMONRECHARGE {
inline constexpr Text FORMAT_Bought = u"Ouro comprado neste evento: %1";
inline constexpr Text FORMAT_Needs = u"%1 de ouro ao todo";
inline constexpr Text FORMAT_Between = u"%1 a %2 de ouro";
inline constexpr Text STRING_Single = u"Cada compra traz a sua recompensa, que vai logo para a mochila.";
} // namespace STRING_COMMONRECHARGE
