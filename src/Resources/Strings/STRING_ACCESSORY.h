/*
 * Holds the Portuguese texts for intensifying an accessory, swapping its attributes and setting a
 * spiritual pearl in it, and pulls shared words from the phrase and smithy namespaces so that
 * callers find them under one name.
 */
#pragma once

#include "Resources/Strings/STRING_PHRASES.h"
#include "Resources/Strings/STRING_SMITHY.h"

namespace STRING_ACCESSORY {
using STRING_PHRASES::STRING_Change;
using STRING_SMITHY::STRING_Level, STRING_SMITHY::STRING_Max, STRING_SMITHY::STRING_MainAttribute;
inline constexpr FixedList STRINGS_Tabs{u"Intensificar", u"Trocar", u"Pérola"};
inline constexpr Text STRING_Intensify = u"Intensificar";
// %1 is an amount of gold.
inline constexpr Text FORMAT_NoMaterials = u"Só ouro: %1";
inline constexpr Text FORMAT_BetterBead = u"Mais forte: %1 de ouro";
inline constexpr Text STRING_MoutedChangeSucceed = u"Atributos trocados!";
inline constexpr Text STRING_SetBead = u"Engastar";
inline constexpr Text STRING_Bead = u"Pérola espiritual";
inline constexpr Text STRING_BeadHint = u"Uma pérola espiritual desperta a força do acessório.";
inline constexpr Text STRING_MoutedLingZhusucceed = u"A pérola brilha!";
} // namespace STRING_ACCESSORY
