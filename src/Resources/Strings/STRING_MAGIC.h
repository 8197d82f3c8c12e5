/*
 * Holds the texts for practising an energy and for the mountain whose stages are fought. The
 * reports of practice come in variants, by the kinds of critical hits they count. Reports and
 * essence gains number their markers from %0, the texts after them from %1.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_MAGIC {
inline constexpr Text FORMAT_Batch =
    u"Práticas: %0, acertos críticos: %1, grandes críticos: %2, +%3 de experiência. Energia no nível %4!";
// The experience is %2 here but %3 in FORMAT_Batch, as one kind of critical hit is left out: 10, 2
// and 300 end in "acertos críticos: 2, +300 de experiência!".
inline constexpr Text FORMAT_LittleCritical = u"Práticas: %0, acertos críticos: %1, +%2 de experiência!";
inline constexpr Text FORMAT_BigCritical = u"Práticas: %0, grandes críticos: %1, +%2 de experiência!";
inline constexpr Text FORMAT_AddExp = u"+%0 de experiência para a energia";
inline constexpr Text FORMAT_GetNatruePoints = u"A montanha deu a você %0 de essência.";
// Differs from FORMAT_GetNatruePoints only in naming the sacred summit as the source.
inline constexpr Text FORMAT_GetNatruePointsCopy = u"O cume sagrado deu a você %0 de essência.";

inline constexpr Text FORMAT_Name = u"%1, nível %2 de %3";
inline constexpr Text FORMAT_Attributes = u"Força +%1  Agilidade +%2  Mente +%3  Vida +%4";
inline constexpr Text FORMAT_NeedsStage = u"Vença na montanha: %1.";
inline constexpr Text FORMAT_Level = u"Exige nível %1.";
inline constexpr Text STRING_Highest = u"Não há nível mais alto.";
inline constexpr Text FORMAT_SilverLeft = u"Práticas com prata: restam %1 de %2";
inline constexpr Text FORMAT_Essence = u"Essência da montanha: %1";

inline constexpr Text FORMAT_Passed = u"Vencidas: %1 de %2";
inline constexpr Text STRING_Closed = u"Vença antes o trecho anterior.";
inline constexpr Text STRING_Fight = u"Desafiar";
inline constexpr Text STRING_Done = u"Vencida";
} // namespace STRING_MAGIC
