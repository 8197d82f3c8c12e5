/*
 * Gives the texts for working on jades: combining, mounting and removing them, and raising a
 * master stone. The wording shared with the smithy comes in by using-declarations, so it is
 * changed there and still reached through this namespace. The smithy's header must also keep
 * bringing in Text and FixedList, as nothing else is included here.
 */
#pragma once

#include "Resources/Strings/STRING_SMITHY.h"

namespace STRING_JADE {
using STRING_SMITHY::STRING_Done, STRING_SMITHY::STRING_Level, STRING_SMITHY::STRING_Holes,
    STRING_SMITHY::STRING_Becomes, STRING_SMITHY::STRING_Max, STRING_SMITHY::FORMAT_Opens;
// Combinar is 0 and Pedra mestra is 3; a tab put in the middle shifts the index of those after it.
inline constexpr FixedList STRINGS_Tabs{u"Combinar", u"Incrustar", u"Retirar", u"Pedra mestra"};
inline constexpr Text STRING_Combine = u"Combinar";
inline constexpr Text STRING_CombineAll = u"Tudo";
inline constexpr Text STRING_Mount = u"Incrustar";
inline constexpr Text STRING_WhichToMount = u"Jades na bolsa";
inline constexpr Text STRING_Unmount = u"Retirar";
inline constexpr Text STRING_UnmountAll = u"Retirar tudo";
inline constexpr Text STRING_WhichToUnmount = u"Jades na peça";
inline constexpr Text STRING_Experience = u"Experiência";
inline constexpr Text STRING_Materials = u"Jades que ela pode devorar";
inline constexpr Text STRING_Devour = u"Devorar";
inline constexpr Text STRING_DevourGold = u"Com ouro";
inline constexpr Text STRING_Unlock = u"Desbloquear";
inline constexpr Text STRING_Unlocked = u"O selo se abriu!";
inline constexpr Text STRING_Seal = u"Selo";
inline constexpr Text STRING_SealShut = u"fechado";
inline constexpr Text STRING_SealOpen = u"aberto";
inline constexpr Text STRING_ForgeHint =
    u"Um jade deste nível pode se tornar uma pedra mestra, que devora outros e cresce.";
inline constexpr Text FORMAT_ForGold = u"Por %1 de ouro";
inline constexpr Text STRING_Advance = u"Avançar";
inline constexpr Text STRING_Forged = u"A pedra mestra avançou!";
// The item is %0 and the amount %1, so Jade and 2 end in "Jade x2".
inline constexpr Text STRING_Tip = u"Você recebeu: %0 x%1";
inline constexpr Text FORMAT_Gained = u"+%1 de experiência";
} // namespace STRING_JADE
