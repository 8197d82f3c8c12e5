/*
 * Supplies the Portuguese texts for VIP boxes that are sold for a limited time and give one item a
 * day.
 */
#pragma once

#include "Platform/Text.h"
#include "Resources/Strings/STRING_BASEACTIVITY.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_VIPEVENTS {
using STRING_PHRASES::STRING_Get, STRING_BASEACTIVITY::FORMAT_GET_SUCCESSED;
inline constexpr Text FORMAT_TimeStartToEnd = u"De %1 a %2";
inline constexpr Text FORMAT_Vip = u"Caixa VIP %1";
inline constexpr Text FORMAT_Price = u"%1 de ouro (antes %2)";
// Two numbers around a slash: 1 and 3 give "Comprar 1/3".
inline constexpr Text FORMAT_Buy = u"Comprar %1/%2";
inline constexpr Text FORMAT_BuyFor = u"%1 de ouro";
inline constexpr Text FORMAT_Days = u"Dias: %1/%2";
inline constexpr Text STRINGS_BUY_SUCCESS = u"A caixa é sua! Receba um item por dia.";
} // namespace STRING_VIPEVENTS
