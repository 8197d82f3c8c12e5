/*
 * Supplies general activity texts: purchases, exchanges, rewards, periods and prices, where some
 * are openings that the caller continues.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_BASEACTIVITY {
inline constexpr Text FORMAT_BUY_SUCCESSED = u"Compra feita!";
inline constexpr Text FORMAT_GET = u"Recompensa recebida!";
inline constexpr Text FormatString_OnlyTime = u"De %0 a %1";
inline constexpr Text FORMAT_EXCHANGE = u"Troca feita!";
inline constexpr Text FORMAT_ConfirmGold = u"Gastar %0 de ouro?";
inline constexpr Text FORMAT_BOX_CONTEXT = u"<font color='#FFD97A'>A caixa contém</font><br>"; // and then what
inline constexpr Text FORMAT_GET_SUCCESSED = u"Você recebeu:\n";                               // and then what
inline constexpr Text FORMAT_NEVER_IN_RANK = u"ainda fora da lista";
// %0 is the price of the next one, not a total.
inline constexpr Text FORMAT_BAR_TEXT2 = u"a próxima custa %0 de ouro";
// Only the coloured verb; who won and what must be added around it.
inline constexpr Text FORMAT_News_String = u"<font color='#FF6600'>ganhou</font>";
} // namespace STRING_BASEACTIVITY
