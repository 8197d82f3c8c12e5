/*
 * Portuguese texts for occupying, attacking and leaving a field that yields points by the minute.
 */
#pragma once

#include "Platform/Text.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_SUMMONBATTLE {
using STRING_PHRASES::STRING_None;
inline constexpr Text STRING_Free = u"Campo livre";
inline constexpr Text FORMAT_Holder = u"%1 · %2";
inline constexpr Text STRING_Occupy = u"Ocupar";
inline constexpr Text STRING_Attack = u"Atacar";
inline constexpr Text STRING_Finish = u"Deixar o campo";
inline constexpr Text FORMAT_Gain = u"%1 pontos por minuto";
// The percent sign behind %2 is literal: a gain of 10 shows as "ganho +10%".
inline constexpr Text FORMAT_Allies = u"%1 (ganho +%2%)";
inline constexpr Text TITLE_Mall = u"Loja dos campos";
inline constexpr Text STRING_Points = u"Pontos";
} // namespace STRING_SUMMONBATTLE
