/*
 * Portuguese messages for climbing towers. The reward text counts its places from %0, the other
 * patterns from %1.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_TOWER {
inline constexpr Text FORMAT_WinAndGetItem = u"Você ganhou %0 x%1";
inline constexpr Text FORMAT_Tower = u"%1ª torre";
inline constexpr Text FORMAT_Floors = u"Andares vencidos: %1/%2";
inline constexpr Text FORMAT_OpensAt = u"Abre no nível %1";
inline constexpr Text STRING_Top = u"Você chegou ao topo!";
} // namespace STRING_TOWER
