/*
 * Names a fighter's twenty attributes in a fixed order and formats a name with its level and its
 * added bonuses.
 */
#pragma once

#include "Resources/FixedList.h"

namespace STRING_INSPECTOR {
// By BASEATTRIBUTEINDEX_*.
inline constexpr FixedList STRINGS_Attributes{
    u"Força",         u"Chakra",         u"Agilidade",      u"Vigor",           u"Velocidade",    u"HP",
    u"Ataque Físico", u"ATQ Estratégia", u"Defesa Física",  u"DEF Estratégia",  u"Fúria Inicial", u"Redução de Dano",
    u"Tx. de Acerto", u"Tx. de Esquiva", u"Tx. de Crítico", u"Tx. de Bloqueio", u"Tx. de Golpe",  u"Tx. de Auxílio",
    u"Tx. de ATQ E",  u"Contra-ataque"};
inline constexpr Text FORMAT_Level = u"%0 · Nv. %1";
// Begins with a comma because it continues a line: Força and 5 append ", Força +5".
inline constexpr Text FORMAT_Added = u", %0 +%1";
} // namespace STRING_INSPECTOR
