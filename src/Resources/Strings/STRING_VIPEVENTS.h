#pragma once

#include "Platform/Text.h"

namespace STRING_VIPEVENTS {
inline constexpr Text FORMAT_TimeStartToEnd = u"De %1 a %2";
inline constexpr Text FORMAT_Vip = u"Caixa VIP %1";
inline constexpr Text FORMAT_Price = u"%1 de ouro (antes %2)";
inline constexpr Text FORMAT_Buy = u"Comprar %1/%2";
inline constexpr Text FORMAT_BuyFor = u"%1 de ouro";
inline constexpr Text FORMAT_Days = u"Dia %1 de %2";
inline constexpr Text STRING_Get = u"Receber";
inline constexpr Text STRING_Got = u"Você recebeu:\n";
inline constexpr Text STRINGS_BUY_SUCCESS = u"A caixa é sua! Receba um item por dia.";
} // namespace STRING_VIPEVENTS
