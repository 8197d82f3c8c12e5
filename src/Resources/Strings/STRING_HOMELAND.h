/*
 * Holds the texts of a home with rose beds: the couple and its charm, the land it has bought, the
 * ripe roses, and the offer of one more bed for gold.
 */
#pragma once

#include "Platform/Text.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_HOMELAND {
using STRING_PHRASES::FORMAT_Class;
inline constexpr Text FORMAT_Couple = u"%1 e %2";
inline constexpr Text STRING_Alone = u"Ainda sem par";
inline constexpr Text FORMAT_Charm = u"%1/%2";
inline constexpr Text FORMAT_Lands = u"%1 (comprados: %2)";
inline constexpr Text FORMAT_Ripe = u"Maduras: %1";
inline constexpr Text STRING_Ripe = u"Madura!", STRING_Taken = u"Levada";
// %1 is the number of roses picked, %2 the charm they add: 3 and 30 give "Rosas colhidas: 3.
// Encanto +30!".
inline constexpr Text FORMAT_Picked = u"Rosas colhidas: %1. Encanto +%2!";
inline constexpr Text STRING_NothingRipe = u"Ainda não há rosas maduras aqui.";
inline constexpr Text STRING_NewName = u"Como se chama o seu lar?";
inline constexpr Text FORMAT_Extend = u"Preparar mais um canteiro por %1 de ouro?";
inline constexpr Text STRING_NoMoreLand = u"Não há mais canteiros à venda.";
inline constexpr Text FORMAT_ClassCharm = u"Encanto %1", FORMAT_ClassLands = u"%1 canteiros";
} // namespace STRING_HOMELAND
