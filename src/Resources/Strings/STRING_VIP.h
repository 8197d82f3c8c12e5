#pragma once

#include "Platform/Text.h"

namespace STRING_VIP {
inline constexpr Text FORMAT_Level = u"VIP %1";
inline constexpr Text FORMAT_PayAmount = u"Faltam %1 de ouro em recargas";
inline constexpr Text FORMAT_Exp = u"%1/%2";
inline constexpr Text FORMAT_Upgrade = u"No VIP %1:";
inline constexpr Text STRING_ReceiveExccess = u"Recompensa diária recebida!";
} // namespace STRING_VIP
