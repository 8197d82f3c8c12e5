/*
 * Gives the texts for a road of goals in stages, with rewards to collect and boxes that are sold
 * under VIP and level limits.
 */
#pragma once

#include "Platform/Text.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_KESTORROAD {
using STRING_PHRASES::FORMAT_ShortLevel;
using STRING_PHRASES::STRING_Get;
inline constexpr Text STRING_BuySussful = u"Baú comprado!";
// The leading space lets it be appended to another text.
inline constexpr Text STRING_COMPLETE = u" Receba o prêmio!";
inline constexpr Text FORMAT_Target = u"%1 (feito: %2)"; // so often
inline constexpr Text FORMAT_Page = u"Etapa %1";
inline constexpr Text FORMAT_OpenLevel = u"A partir do Nv. %1";
inline constexpr Text FORMAT_Left = u"Faltam: %1";
inline constexpr Text FORMAT_Vip = u"Com VIP %1";     // what opens a reward, or sells a box
inline constexpr Text FORMAT_Until = u"Até o Nv. %1"; // it was sold
inline constexpr Text STRING_BuyBox = u"Comprar", STRING_Bought = u"Comprado";
inline constexpr Text STRING_Done = u"Feito";
// The price alone, with no word for the currency.
inline constexpr Text FORMAT_Price = u"%1";
} // namespace STRING_KESTORROAD
