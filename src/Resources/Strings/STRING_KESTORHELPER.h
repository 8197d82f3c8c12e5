/*
 * Words the silver and gold won, and says when the next question comes or that none is left.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_KESTORHELPER {
// Ends in a space so that another sentence can follow.
inline constexpr Text FORMAT_GetSiliver = u"Você ganhou %0 de prata! ";
inline constexpr Text FORMAT_GetGift = u"Você ganhou %0 de ouro de presente! ";
inline constexpr Text FORMAT_NextQuestion = u"Não há perguntas agora. A próxima vem no nível %1.";
inline constexpr Text STRING_NoQuestion = u"Você já respondeu a todas as perguntas.";
} // namespace STRING_KESTORHELPER
