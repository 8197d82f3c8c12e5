#pragma once

#include "Platform/Text.h"

namespace STRING_KESTORHELPER {
inline constexpr Text FORMAT_GetSiliver = u"Você ganhou %0 de prata! ";
inline constexpr Text FORMAT_GetGift = u"Você ganhou %0 de ouro de presente! ";
inline constexpr Text STRING_NoQuestion = u"Não há perguntas agora. Volte no próximo nível.";
} // namespace STRING_KESTORHELPER
