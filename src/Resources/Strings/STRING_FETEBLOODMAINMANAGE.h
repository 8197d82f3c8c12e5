/*
 * Portuguese wording for relics: calling masters for silver or gold, then merging, selling and
 * wearing what they bring. Placeholders count from %0 throughout, so arguments meant for formats
 * that start at %1 would not fit.
 */
#pragma once

#include "Resources/FixedList.h"

namespace STRING_FETEBLOODMAINMANAGE {
inline constexpr Text STRING_Function_SureCalll = u"Invocar o quarto mestre por %0 de ouro?";
inline constexpr Text STRING_Function_OnekeyHeCheng =
    u"Juntar as relíquias iguais do depósito? A melhor de cada tipo absorve as outras.";
// The first argument is a colour and the second the relic's name. The font tag needs a display
// that reads markup.
inline constexpr Text STRING_SellBloodFete = u"Vender <font color=\"%0\">%1</font>? Ela é valiosa.";
inline constexpr Text STRING_OverTwenty = u"A mesa está cheia: guarde ou venda as relíquias.";
inline constexpr Text STRING_BagFull = u"O depósito está cheio.";
inline constexpr Text Tip_1 = u"Você recebeu %0.";
// The second argument stands mid-sentence, which is why the names in STRING_NameVec carry their
// article.
inline constexpr Text Tip_2 = u"Você recebeu %0, e %1 agora atende você.";
inline constexpr Text Tip_3 = u"As chamadas automáticas abrem no VIP %0.";
inline constexpr Text STRING_ExchangeSuss = u"Troca feita.";
// Holds the same order as STRINGS_Masters below, but position 0 is empty here where that list has
// the apprentice.
inline constexpr FixedList STRING_NameVec{Text(u""), Text(u"o Mestre do Orvalho"), Text(u"a Mestra da Brasa"),
                                          Text(u"o Mestre do Trovão"), Text(u"a Mestra do Eclipse")};

inline constexpr FixedList STRINGS_Masters{Text(u"Aprendiz"), Text(u"Orvalho"), Text(u"Brasa"), Text(u"Trovão"),
                                           Text(u"Eclipse")};
inline constexpr Text FORMAT_Price = u"%0 de prata";
// Free calls first, then the price: 2 and 500 give "Grátis: 2, depois 500 de prata".
inline constexpr Text FORMAT_Free = u"Grátis: %0, depois %1 de prata";
inline constexpr Text FORMAT_SummonPrice = u"O quarto mestre: %0 de ouro";
inline constexpr Text STRING_Automatic = u"Chamar sempre";
inline constexpr Text STRING_Stop = u"Parar";
// Position 0 is off and 1 is on; STRINGS_AutoCompound keeps the same order.
inline constexpr FixedList STRINGS_AutoSell{Text(u"Vender cacos: não"), Text(u"Vender cacos: sim")};
inline constexpr FixedList STRINGS_AutoCompound{Text(u"Juntar iguais: não"), Text(u"Juntar iguais: sim")};
inline constexpr Text FORMAT_Item = u"%0 · Nv. %1";
inline constexpr Text FORMAT_Attribute = u"%0 +%1";
inline constexpr Text FORMAT_Experience = u"Experiência %0/%1";
inline constexpr Text STRING_OnlySold = u"Só serve para vender.";
inline constexpr Text STRING_Choose = u"Escolha uma relíquia.";
// The relic that stays comes first and the one it absorbs second; swapped, the question would name
// the wrong one.
inline constexpr Text FORMAT_Devour = u"%0 absorve %1?";
inline constexpr Text FORMAT_OpenCell = u"Abrir mais um lugar por %0 de ouro?";
inline constexpr Text FORMAT_PlaceOpens = u"Nv. %0";
inline constexpr Text FORMAT_StillClosed = u"Este lugar abre quando o herói chega ao nível %0.";
// For a hero whose open places are full while another is still to open; STRING_AllTaken is for one
// with no more to come.
inline constexpr Text FORMAT_NextPlace = u"Não há lugar livre: o próximo abre quando o herói chega ao nível %0.";
inline constexpr Text STRING_AllTaken = u"Todos os lugares deste herói estão ocupados.";
inline constexpr Text FORMAT_Debris = u"Cacos: %0";
inline constexpr Text FORMAT_Cost = u"%0 cacos";
inline constexpr Text STRING_Exchange = u"Trocar";
} // namespace STRING_FETEBLOODMAINMANAGE
