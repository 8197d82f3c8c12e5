/*
 * Portuguese wording for events about souls, tails, certificates and a wager against the player's
 * shadow. Each kind of progress has one text for what is still lacking and another for when it is
 * complete.
 */
#pragma once

#include "Platform/Text.h"
#include "Resources/Strings/STRING_BASEACTIVITY.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_FROGWALLET {
using STRING_BASEACTIVITY::FORMAT_GET_SUCCESSED, STRING_PHRASES::FORMAT_Points, STRING_PHRASES::STRING_Get,
    STRING_PHRASES::STRING_Taken;
inline constexpr Text FORMAT_NEXT_SOUL = u"Faltam %0 almas para a próxima chama.";
inline constexpr Text FORMAT_MAX_SOUL = u"Todas as chamas estão acesas!";
inline constexpr Text FORMAT_NEXT_TAIL = u"Faltam %0 pontos para a próxima cauda.";
inline constexpr Text FORMAT_MAX_TAIL = u"O Morvath tem todas as suas caudas!";
// The closing line break lets several items form a list.
inline constexpr Text FORMAT_Item = u"%1*%2\n";
inline constexpr Text FORMAT_Tail = u"%1ª cauda";
inline constexpr Text FORMAT_Souls = u"%1 almas";
inline constexpr Text FORMAT_Certificates = u"+%1";
inline constexpr Text FORMAT_Scale = u"Cada certificado vale %1 pontos para o Morvath.";
inline constexpr Text FORMAT_Bought = u"Ouro comprado neste evento: %1";
inline constexpr Text FORMAT_Back = u"Devolve %1 a %2 de ouro";
inline constexpr Text FORMAT_Times = u"%1/%2";
inline constexpr Text FORMAT_Day = u"Dia %1";
// The percent sign after %1 is plain text: 30 and 500 give "30% com 500 de ouro".
inline constexpr Text FORMAT_Chance = u"%1% com %2 de ouro";
inline constexpr Text FORMAT_Most = u"Até %1 de uma vez";
inline constexpr Text STRING_Put = u"Escolha o que você aposta contra a sua sombra.";
// Read by position: 0 is empty, 1 a loss with half returned, 2 a draw and 3 a win.
inline constexpr Text STRING_Results[] = {u"", u"A sombra venceu. Metade volta para você.",
                                          u"Empate! Tudo volta para você. Continue!", u"Você venceu a sua sombra!"};
// Replaces entry 1 above when a loss returns nothing.
inline constexpr Text STRING_NothingBack = u"A sombra venceu. Nada volta para você.";
} // namespace STRING_FROGWALLET
