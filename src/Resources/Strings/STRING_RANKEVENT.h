#pragma once

#include "Platform/Text.h"

namespace STRING_RANKEVENT {
inline constexpr Text FORMAT_GET_SUCCESSED = u"Você recebeu:\n";
inline constexpr Text FORMAT_NeedsSpend = u"Requer %1 de ouro";
inline constexpr Text FORMAT_Back = u"%1% de volta";
inline constexpr Text FORMAT_BackFrom = u"%1% de volta a partir de %2 de ouro";
inline constexpr Text FORMAT_Place = u"%1º lugar";
inline constexpr Text FORMAT_Places = u"%1º a %2º";
inline constexpr Text FORMAT_Needs = u"%1 pontos";
inline constexpr Text STRING_Get = u"Receber", STRING_Taken = u"Recebido";
inline constexpr Text STRING_Recharge = u"Ranking de recargas";
inline constexpr Text STRING_Consume = u"Ranking de gastos";
} // namespace STRING_RANKEVENT
