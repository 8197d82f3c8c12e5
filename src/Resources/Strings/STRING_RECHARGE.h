/*
 * Words a gift that still needs a recharge, and the question before gold is invested.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_RECHARGE {
inline constexpr Text STRING_Recharge = u"Para este presente ainda falta recarregar.";
inline constexpr Text STRING_Invest = u"Investir";
inline constexpr Text FORMAT_AskInvest = u"Investir %1 de ouro?";
} // namespace STRING_RECHARGE
