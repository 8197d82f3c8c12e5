/*
 * Carries the backpack's wording for selling, using, sorting and gaining places, plus the list of
 * what was received.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_BACKPACK {
inline constexpr Text STRING_Tips = u"Há equipamentos, joias ou talismãs entre os itens. Vender mesmo assim?";
inline constexpr Text STRING_MergeBagOk = u"Mochila organizada.";
inline constexpr Text STRING_Full = u"A mochila está cheia.";
inline constexpr Text STRING_ExtendOk = u"A mochila ganhou mais um lugar.";

inline constexpr Text STRING_NothingChosen = u"Clique num item para saber o que ele faz.";
inline constexpr Text STRING_Places = u"Lugares: %0/%1";
inline constexpr Text STRING_NextPlace = u"Mais um lugar em %0";
inline constexpr Text STRING_PlaceReady = u"Há um lugar novo!";
inline constexpr Text STRING_OnlyInBattle = u"Isto só serve durante uma batalha.";
inline constexpr Text STRING_UseHowMany = u"Usar quantos? %0";
// The price %1 is for one piece, not for the chosen number.
inline constexpr Text STRING_SellHowMany = u"Vender quantos? %0\n%1 de prata cada";
inline constexpr Text STRING_NewName = u"Nome";
// Choices count from 1 but arguments from 0, so choice 1 shows %0.
inline constexpr Text STRING_NewFamily = u"1 %0, 2 %1, 3 %2";

inline constexpr Text STRING_Cao = u"Você recebeu";
// Starts with its own separator to follow STRING_Cao: "Você recebeu · Ouro x5".
inline constexpr Text STRING_CaoA = u" · %0 x%1";
} // namespace STRING_BACKPACK
