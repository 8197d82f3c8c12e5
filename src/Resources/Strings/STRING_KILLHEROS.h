/*
 * Words a series of trials: the level that opens one, its first winner, the day's restarts and the
 * sweep through them.
 */
#pragma once

#include "Platform/Text.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_KILLHEROS {
using STRING_PHRASES::STRING_Fight;
inline constexpr Text FORMAT_Resets = u"Recomeços de hoje: %1";
inline constexpr Text FORMAT_OpensAt = u"Abre no nível %1.";
inline constexpr Text FORMAT_First = u"Vencida primeiro por %1.";
// Takes the place of FORMAT_First, which needs a name to fill in.
inline constexpr Text STRING_NoFirst = u"Ninguém a venceu ainda!";
inline constexpr Text STRING_Done = u"Vencida";
inline constexpr Text STRING_Reset = u"Recomeçar";
inline constexpr Text STRING_Sweeping = u"O seu time varre as provas";
} // namespace STRING_KILLHEROS
