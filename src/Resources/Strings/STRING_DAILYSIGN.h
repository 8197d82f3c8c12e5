#pragma once

#include "Platform/Text.h"

namespace STRING_DAILYSIGN {
inline constexpr Text STRING_Congratulation = u"Parabéns! Você recebeu: ";
inline constexpr Text STRING_Receive = u"Recompensa da rodada recebida!";
inline constexpr Text STRING_Seccource = u"Recompensa recebida!";
inline constexpr Text STRING_Get = u"Receber", STRING_Taken = u"Recebido";
inline constexpr Text FORMAT_Compensate = u"Assinar o dia %1 custa %2 de ouro. Continuar?";
inline constexpr Text FORMAT_Points = u"%1 pontos";
inline constexpr Text FORMAT_Days = u"Dia %1 de %2";
} // namespace STRING_DAILYSIGN
