/*
 * Words the way into a marriage and out of it: the matchmaker's speech for each state, the ring
 * and the proposal, the hours of the party, and the divorce.
 */
#pragma once

#include "Resources/FixedList.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_MARRIED {
using STRING_PHRASES::FORMAT_Class;
// What the matchmaker says: nobody yet, married, the own proposal is out, somebody has proposed.
inline constexpr FixedList STRING_Words{
    u"Dois fios, um nó. Escolha um anel e diga-me a quem devo levá-lo.",
    u"Que belo nó! Marquem a festa e cuidem das rosas do jardim.",
    u"O anel está a caminho. Agora é com o coração do outro lado.",
    u"Alguém deixou um anel comigo. Ele é para você.",
};
// %1 is the ring, %2 the person it is taken to.
inline constexpr Text FORMAT_Propose = u"Levar o %1 a %2?";
inline constexpr Text FORMAT_Owned = u"Na mochila: %1";
inline constexpr Text STRING_NoRing = u"Falta o anel. A loja tem os mais bonitos.";
inline constexpr Text STRING_Today = u"Hoje", STRING_Tomorrow = u"Amanhã";
// STRING_Today or STRING_Tomorrow fits %1: with 20:00 and 21:00 it gives "Hoje, das 20:00 às
// 21:00", which in turn fits FORMAT_Party.
inline constexpr Text FORMAT_Time = u"%1, das %2 às %3";
inline constexpr Text FORMAT_Party = u"Festa marcada: %1!";
inline constexpr Text STRING_TimeTaken = u"Reservado", STRING_TimeOwn = u"A sua festa";
inline constexpr Text FORMAT_Divorce =
    u"Desfazer o nó com %1 custa %2 de prata. O anel e o encanto do casal se perdem. Continuar?";
} // namespace STRING_MARRIED
