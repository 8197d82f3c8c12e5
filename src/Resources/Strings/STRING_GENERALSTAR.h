/*
 * Portuguese wording for lighting stars: a map's progress, the cost and the skill taught.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_GENERALSTAR {
inline constexpr Text FORMAT_Map = u"%1 (%2/%3)";
inline constexpr Text FORMAT_Cost = u"Custo: %1 de Hab. S, %2 almas despertas";
inline constexpr Text FORMAT_Skill = u"Ensina [%1]\n";
inline constexpr Text STRING_AllLit = u"Todas as estrelas estão acesas.";
} // namespace STRING_GENERALSTAR
