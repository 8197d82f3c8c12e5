/*
 * Words what masters and disciples do: captures, rescues, interactions, calls for help and the
 * experience these bring. Two entries build coloured rich text, one of them with a link; the hash
 * sign is already in the format, so the colour is given as bare hex digits. The last group is for
 * captures between servers.
 */
#pragma once

#include "Platform/Text.h"

// Masters and their disciples, and marked-up announcements.
namespace STRING_Mentorship {
// %0: colour, %1: event, %2 and %3: what the link leads to, %4: text.
inline constexpr Text FORMAT_MentorshipPost = u"<font color='#%0'><a href='event:%1,%2,%3'><u>%4</u></a></font>";
inline constexpr Text FORMAT_CommonText = u"<font color='#%0'>%1</font>"; // colour and text

// This and the next two count from %0, the texts after them from %1.
inline constexpr Text FORMAT_GetInteractionExp = u"%0 trouxe %1 de experiência.";
inline constexpr Text FORMAT_GetExp = u"%0 deu %1 de experiência.";
inline constexpr Text FORMAT_Release = u"%0 está livre e deixou %1 de experiência.";
inline constexpr Text STRING_NoOrganization = u"Entre numa guilda primeiro.";
inline constexpr Text STRING_IsFree = u"Você é livre";
inline constexpr Text FORMAT_Master = u"Você é mestre de %1";
inline constexpr Text FORMAT_Disciple = u"Discípulo de %1 (%2)";
// The order is captures, rescues, interactions, calls for help, resistances, experience. Swapped
// values would still read well but stand under the wrong label.
inline constexpr Text FORMAT_Today = u"Hoje: capturas %1, resgates %2, interações %3, pedidos de ajuda %4, "
                                     u"resistências %5. Experiência: %6";
inline constexpr Text FORMAT_Work = u"trabalha há %1";
inline constexpr Text STRING_Interact = u"Interagir";
inline constexpr Text FORMAT_AddUp = u"%1 de exp.";
inline constexpr Text STRING_NoLog = u"Aqui se conta o que mestres e discípulos fazem uns pelos outros.";
// Ends in a line break, so that entries can be joined one after another into a log.
inline constexpr Text FORMAT_Log = u"%1  %2 → %3: %4\n";
inline constexpr Text FORMAT_Owned = u"discípulo de %1";
inline constexpr Text STRING_Arrest = u"Capturar";
inline constexpr Text STRING_RescueHim = u"Resgatar";
inline constexpr Text STRING_CallHim = u"Chamar";

// Between servers
inline constexpr Text TITLE_Ranking = u"Mestres de hoje";
inline constexpr Text STRING_Caught = u"Capturas";
inline constexpr Text FORMAT_AskArrest = u"Mais uma captura hoje por %1 de ouro?";
} // namespace STRING_Mentorship
