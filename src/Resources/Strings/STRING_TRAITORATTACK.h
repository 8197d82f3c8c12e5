/*
 * Portuguese texts for a defence against waves of traitors. The two ending in "em" need a time
 * behind them.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_TRAITORATTACK {
inline constexpr Text STRING_Activity_Name = u"Ataque do traidor";
inline constexpr Text STRING_Start = u"Os traidores chegam em";
inline constexpr Text STRING_NextWave = u"Próxima onda em";
inline constexpr Text FORMAT_Wave = u"Onda %1";
inline constexpr Text FORMAT_Players = u"Defensores: %1";
} // namespace STRING_TRAITORATTACK
