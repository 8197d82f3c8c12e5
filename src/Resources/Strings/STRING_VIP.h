/*
 * Supplies the Portuguese texts about VIP levels, the gold still to be recharged for them, and the
 * daily reward.
 */
#pragma once

#include "Platform/Text.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_VIP {
using STRING_PHRASES::FORMAT_Exp;
inline constexpr Text FORMAT_Vip = u"VIP %1";
inline constexpr Text FORMAT_PayAmount = u"Faltam %1 de ouro em recargas";
inline constexpr Text FORMAT_Upgrade = u"No VIP %1:";
inline constexpr Text STRING_ReceiveExccess = u"Recompensa diária recebida!";
} // namespace STRING_VIP
