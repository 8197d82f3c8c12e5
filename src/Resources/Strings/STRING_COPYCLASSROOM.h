/*
 * Portuguese wording for walking about with a copied hero's looks: why a copy is refused, which
 * copies are left and how long the looks last.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_COPYCLASSROOM {
inline constexpr Text FORMAT_NoRecruit = u"Você ainda não recrutou este herói.";
inline constexpr Text FORMAT_AlreadyCopyingHero = u"Você já está com a aparência deste herói.";
inline constexpr Text FORMAT_NoCopyHeroCount = u"Não restam cópias. Compre mais ou volte amanhã.";
// Tells the player that a free copy was spent, which the plain success text below leaves out.
inline constexpr Text FORMAT_CopyingHeroOKWithFree = u"Cópia feita com uma cópia grátis.";
inline constexpr Text FORMAT_CopyingHeroOK = u"Cópia feita.";
inline constexpr Text FORMAT_Free = u"Cópias grátis: %1";
inline constexpr Text FORMAT_Paid = u"Cópias compradas: %1";
inline constexpr Text FORMAT_TimeLeft = u"A aparência dura mais %1";
inline constexpr Text FORMAT_Lasts = u"dura %1";
inline constexpr Text FORMAT_FreeTip = u"Cada dia traz %1 cópias grátis. Elas são gastas antes das compradas.";
inline constexpr Text FORMAT_SureCopy = u"Andar pela cidade com o %1?";
inline constexpr Text FORMAT_SureBuy = u"Comprar mais uma cópia por %1 de ouro?";
// Takes its number as %0, while the other formats here count from %1.
inline constexpr Text FORMAT_BuyCountWithoutMoreVip = u"Compras que restam hoje: %0";
inline constexpr Text STRING_Copy = u"Copiar";
inline constexpr Text STRING_Copying = u"Em uso";
inline constexpr Text STRING_NotRecruited = u"não recrutado";
} // namespace STRING_COPYCLASSROOM
