/*
 * Portuguese wording for daily signing, including paying gold for a day.
 */
#pragma once

#include "Platform/Text.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_DAILYSIGN {
using STRING_PHRASES::STRING_Get, STRING_PHRASES::STRING_Taken, STRING_PHRASES::FORMAT_Points;
// Ends in a space so that the reward can follow directly.
inline constexpr Text STRING_Congratulation = u"Parabéns! Você recebeu: ";
inline constexpr Text FORMAT_Compensate = u"Assinar o dia %1 custa %2 de ouro. Continuar?";
inline constexpr Text FORMAT_Days = u"Dias: %1/%2";
} // namespace STRING_DAILYSIGN
