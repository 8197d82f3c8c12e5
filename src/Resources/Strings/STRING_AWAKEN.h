/*
 * Words the searches in grove, ruins and abyss, the exchanges and the technique tips. Entries of
 * STRING_Tip differ in their arguments: the searches left are %0 in the first, %1 in the next two
 * and %2 in the last, and the fourth takes none, so a caller must fill each entry by its own
 * pattern.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_AWAKEN {
// The price is %0 although it stands second in the sentence.
inline constexpr Text TanKuangTipHtml = u"%1 por %0 de ouro?";
inline constexpr Text Str100 = u"Uma busca";
inline constexpr Text Str101 = u"Várias buscas";
inline constexpr Text Str6 = u"Busca concluída!";
inline constexpr Text Str777_0 = u"Troca feita!";
inline constexpr Text STRING_WeiTiShi = u"Você recebeu %0 x%1";
inline constexpr Text Str666 = u"Técnica comum";
inline constexpr Text Str555 = u"Técnica especial";
// Of a search: what it costs, and how many there are left.
inline constexpr Text STRING_Tip[] = {u"Restam %0 hoje", u"Custa %0 de prata. Restam %1 hoje",
                                      u"Custa %0 de ouro. Restam %1 hoje", u"Nenhuma busca agora",
                                      u"<font color='%0'>%1</font> paga a busca. Restam %2 hoje"};
// Grove, ruins, abyss: the same order as STRING_Si0, so one index serves both.
inline constexpr Text STRING_TipHtml[] = {u"Várias buscas no bosque: %0 de ouro. Restam %1 hoje",
                                          u"Várias buscas nas ruínas: %0 de ouro. Restam %1 hoje",
                                          u"Várias buscas no abismo: %0 de ouro. Restam %1 hoje"};
// Colour and name, then what it is.
inline constexpr Text AWKEN_SUIPIANTIP = u"<font color='%0'>%1</font><br>%2";
// %3 colours both %4 and the next level's %5.
inline constexpr Text AWKEN_SKILLTIP0 =
    u"<font color='%0'>%1</font><br>%2<br><font color='%3'>%4<br>Próximo nível: %5</font>";
// AWKEN_SKILLTIP0 without the next level, hence without %5.
inline constexpr Text AWKEN_SKILLTIP1 = u"<font color='%0'>%1</font><br>%2<br><font color='%3'>%4</font>";
inline constexpr Text STRING_Exchanged = u"Trocas hoje: %0/%1";
inline constexpr Text STRING_FreeNow = u"Busca grátis agora!", STRING_FreeIn = u"Busca grátis em %0";
inline constexpr Text STRING_Si0[] = {u"O bosque guarda Pó do Despertar.", u"Nas ruínas brilham Cristais Despertos.",
                                      u"No abismo há muitos cristais, e até técnicas."};
inline constexpr Text STRING_Si1[] = {u"Prata: paga as buscas no bosque e as técnicas", u"Ouro: paga as outras buscas"};
} // namespace STRING_AWAKEN
