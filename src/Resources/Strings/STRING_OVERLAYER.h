/*
 * Supplies the lines from which item tooltips are built, with one namespace for each group of
 * items. Arguments count from %0 throughout. As the words ahead of %0 act as a line's label,
 * moving %0 or rewording what precedes it changes the label too, and a format that opens with %0
 * has no fixed label.
 */
#pragma once

#include "Platform/Text.h"

// The texts of tooltips. What stands before the first argument is a line's label.
namespace STRING_OVERLAYERINVENTORY {
inline constexpr Text FORMAT_Caption = u"%0";
// The closing space keeps this mark apart from what is written after it.
inline constexpr Text STRING_AlreadyEquipment = u"[Equipado] ";
inline constexpr Text FORMAT_RequirementLevel = u"Nível: %0";
inline constexpr Text FORMAT_UpgradingLevel = u"+%0";
inline constexpr Text FORMAT_SalePrice = u"Preço de venda: %0";
inline constexpr Text FORMAT_TimingTime = u"Expira em %0";
} // namespace STRING_OVERLAYERINVENTORY

namespace STRING_OVERLAYEREQUIPMENT {
inline constexpr Text FORMAT_RequirementLevelCopy = u"Nível: %0 (%1)"; // with that of the reincarnation
inline constexpr Text FORMAT_CategorySecond = u"Tipo: %0";
inline constexpr Text FORMAT_RequirementCareer = u"Classe: %0";
inline constexpr Text FORMAT_EnchantLevel = u"Encantamento Nv.%0";
inline constexpr Text FORMAT_Enchant = u"Atributos do encantamento +%0";
// Takes a name, a value and a further bonus: "Ataque", 120 and 30 read "Ataque +120 (+30)".
// FORMAT_BasisProperty_02 is the same line without the bonus.
inline constexpr Text FORMAT_BasisProperty_01 = u"%0 +%1 (+%2)";
inline constexpr Text FORMAT_BasisProperty_02 = u"%0 +%1";
// Opens with a space because it continues a line: 15 after "Ataque +120" gives "Ataque +120
// (+15)".
inline constexpr Text FORMAT_BasisProperty_Build = u" (+%0)";
inline constexpr Text FORMAT_AppendAttributeCaption = u"Atributos extras: ";
inline constexpr Text FORMAT_AppendAttributes = u"%0 +%1";
// Same arguments as FORMAT_AppendAttributes, but the value is read as a percentage, so the two
// can't be swapped without changing the meaning.
inline constexpr Text FORMAT_AppendAttributesPercentage = u"%0 +%1%";
inline constexpr Text FORMAT_AppendAttributesUnknown = u"Ainda não revelado";
// The line break puts %1 on a line of its own below the skill's name.
inline constexpr Text FORMAT_WeaponSkillCaption = u"Habilidade da arma: %0\n%1";
inline constexpr Text FORMAT_GiftedStoneItemCaption = u"Gemas:";
inline constexpr Text FORMAT_GiftedStoneItems = u"%0 %1";
inline constexpr Text FORMAT_GiftedStoneItemNull = u"Vazio";
inline constexpr Text FORMAT_ExpendHole_01 = u"Orifícios extras: %0/%1";
inline constexpr Text FORMAT_SuitCaption = u"Conjunto %0 (%1/%2)";
inline constexpr Text FORMAT_Suit_01 = u"%0 peças: %1";
// The 2 here and the 8 in the next text are written out, while FORMAT_Suit_01 takes its number of
// pieces as %0. Should either threshold change, its text has to change with it.
inline constexpr Text FORMAT_AccessorySuitEffect = u"Efeito de 2 peças:";
inline constexpr Text FORMAT_AccessoryEightSuitEffect = u"Efeito de 8 peças:";
} // namespace STRING_OVERLAYEREQUIPMENT

namespace STRING_OVERLAYERTREASURE {
// Here the argument itself serves as the caption, followed by a colon.
inline constexpr Text FORMAT_AppendAttributeCaption = u"%0:";
inline constexpr Text FORMAT_AppendAttributes_01 = u"+%0 (+%1)";
inline constexpr Text FORMAT_AppendAttributes_02 = u"+%0";
inline constexpr Text STRING_Artifact = u"Poder do artefato";
inline constexpr Text FORMAT_ArtifactLevel = u"Nível %0: %1 +%2";
} // namespace STRING_OVERLAYERTREASURE

namespace STRING_OVERLAYERJADE {
inline constexpr Text FORMAT_Level = u"Pedra mestra de nível %0";
inline constexpr Text FORMAT_Experience = u"Experiência: %0/%1";
inline constexpr Text STRING_SealShut = u"O selo está fechado.";
inline constexpr Text STRING_SealOpen = u"O selo está aberto.";
} // namespace STRING_OVERLAYERJADE

namespace STRING_OVERLAYERAPPLIANCE {
inline constexpr Text FORMAT_RequirementPetLevel = u"Nível da besta: %0 - %1";
inline constexpr Text FORMAT_DescCaption = u"Descrição:";
} // namespace STRING_OVERLAYERAPPLIANCE
