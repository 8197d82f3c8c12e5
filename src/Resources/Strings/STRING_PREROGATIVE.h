#pragma once

#include "Platform/Text.h"

namespace STRING_PREROGATIVE {
inline constexpr Text STRING_NoMember = u"Você ainda não é membro.";
inline constexpr Text FORMAT_Member = u"Membro de nível %1";
inline constexpr Text FORMAT_Risen = u"Membro de nível %1 (ao entrar: %2)";
inline constexpr Text STRING_Year = u"Plano anual ativo", STRING_NoYear = u"Sem plano anual";
inline constexpr Text STRING_Get = u"Receber", STRING_Taken = u"Recebido";
} // namespace STRING_PREROGATIVE
