/*
 * Words the state of a membership: its level, its yearly plan and its gifts, whose button texts
 * come from the shared phrases.
 */
#pragma once

#include "Platform/Text.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_PREROGATIVE {
using STRING_PHRASES::STRING_Get, STRING_PHRASES::STRING_Taken;
inline constexpr Text STRING_NoMember = u"Você ainda não é membro.";
inline constexpr Text FORMAT_Member = u"Membro de nível %1";
// Needs the present level first and the level on joining second.
inline constexpr Text FORMAT_Risen = u"Membro de nível %1 (ao entrar: %2)";
inline constexpr Text STRING_Year = u"Plano anual ativo", STRING_NoYear = u"Sem plano anual";
} // namespace STRING_PREROGATIVE
