/*
 * Words two rankings, of recharges and of spending, with their places, conditions and gold given
 * back. Arguments count from %1.
 */
#pragma once

#include "Platform/Text.h"
#include "Resources/Strings/STRING_BASEACTIVITY.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_RANKEVENT {
using STRING_BASEACTIVITY::FORMAT_GET_SUCCESSED, STRING_PHRASES::FORMAT_Points, STRING_PHRASES::STRING_Get,
    STRING_PHRASES::STRING_Taken;
inline constexpr Text FORMAT_NeedsSpend = u"Requer %1 de ouro";
inline constexpr Text FORMAT_BackRate = u"%1% de volta";
// The rate comes before the threshold: 10 and 500 read "10% de volta a partir de 500 de ouro".
inline constexpr Text FORMAT_BackFrom = u"%1% de volta a partir de %2 de ouro";
inline constexpr Text FORMAT_Place = u"%1º lugar";
// For a span of places; FORMAT_Place serves a single one.
inline constexpr Text FORMAT_Places = u"%1º a %2º";
inline constexpr Text STRING_Recharge = u"Ranking de recargas";
inline constexpr Text STRING_Consume = u"Ranking de gastos";
} // namespace STRING_RANKEVENT
