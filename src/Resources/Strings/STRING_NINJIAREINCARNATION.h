/*
 * Holds the labels for levels and reincarnation, with notices for a new skill, a rebirth and a
 * level still too low. Two of the labels exist both on one line and broken over two.
 */
#pragma once

#include "Platform/Text.h"

// Levels and the reincarnation of heroes.
namespace STRING_NINJIAREINCARNATION {
inline constexpr Text Reincarnation_Describe = u"%0 RI Nv.%1";
inline constexpr Text Reincarnation_DescribeCopy = u"%0 RI \nNv.%1";
// Reads the same as Reincarnation_Describe; a change of wording there doesn't reach it.
inline constexpr Text Reincarnation_DescribeCopyCopy = u"%0 RI Nv.%1";
inline constexpr Text Reincarnation_NO_QuillonName = u"？？？？";
inline constexpr Text Reincarnation_NO_QuillonDescribe = u"Ganha um Talento ao acaso";
inline constexpr Text LevelLv_Describe = u"Nv.%0";
inline constexpr Text LevelLv_DescribeCopy = u"Nv.\n%0";
// The level is %1 although it is printed first, and the number of tails is %0: 3 tails at level 50
// give "Demônio·Nv.50 3 Caudas". LevelLv_22 and LevelLv_11 number them the same way.
inline constexpr Text LevelLv_00 = u"Demônio·Nv.%1 %0 Caudas";
inline constexpr Text LevelLv_22 = u"Sábio·Nv.%1 %0 Caudas";
inline constexpr Text LevelLv_11 = u"Nv.%1 %0 Caudas";
inline constexpr Text LevelLv_Get_Skill_Describe = u"Parabéns! Nova habilidade: %0";
inline constexpr Text FORMAT_Reborn = u"%0 renasceu com novas forças!";
inline constexpr Text STRING_LevelLimit = u"Nível exigido para a reencarnação não atingido";
inline constexpr Text STRING_TurnBackLevel = u"Nível depois da reencarnação: %0";
inline constexpr Text STRING_SkillOpenLevel = u"(Libera %0)";
inline constexpr Text STRING_NoFurther = u"—"; // reincarnation
} // namespace STRING_NINJIAREINCARNATION
