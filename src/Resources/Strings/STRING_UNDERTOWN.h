/*
 * Supplies the Portuguese texts for passing stages, sweeping them, and holding practice places
 * that players take from one another. The level and fight wordings are borrowed from
 * STRING_PHRASES, so a change there shows here too. Patterns take their values by number, while
 * the lists are read by position.
 */
#pragma once

#include "Resources/FixedList.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_UNDERTOWN {
using STRING_PHRASES::FORMAT_Level, STRING_PHRASES::STRING_Fight;
inline constexpr Text STRING_AllPassed = u"Tudo vencido!";
inline constexpr Text FORMAT_Record = u"Recorde: %1";
inline constexpr Text FORMAT_Resets = u"Recomeços hoje: %1";
inline constexpr Text FORMAT_ResetVip = u"Recomeços a partir do VIP %1";
inline constexpr Text FORMAT_Today = u"Hoje também: %1";
inline constexpr Text FORMAT_Reward = u"%1 x%2";
inline constexpr Text STRING_Passed = u"Vencido";
inline constexpr Text STRING_Ranking = u"Pioneiros";
inline constexpr Text STRING_PlayerLevel = u"Nível";
inline constexpr Text FORMAT_Sweeping = u"O time varre as galerias: %1";
// The second place has its own line, so a text of several lines fits below the count.
inline constexpr Text FORMAT_Swept = u"Galerias varridas: %1\n%2";
inline constexpr Text FORMAT_Practises = u"Você pratica: %1";
inline constexpr Text STRING_NoPractice = u"Ninguém do seu time pratica agora.";

inline constexpr Text STRING_Free = u"Lugar livre";
// The position picks the action: 0 occupies, 1 stops, 2 attacks. Swapped entries would still
// compile, but show the wrong word.
inline constexpr FixedList STRINGS_Actions{u"Ocupar", u"Parar", u"Atacar"};
inline constexpr Text FORMAT_NeedsStage = u"Vença primeiro: %1.";
// The lower level comes first: 30 and 39 give "Só para os níveis 30 a 39."
inline constexpr Text FORMAT_Levels = u"Só para os níveis %1 a %2.";
inline constexpr Text FORMAT_Protected = u"Protegido por mais %1.";
inline constexpr Text FORMAT_Drops = u"A cada meia hora o treino traz: %1.";
inline constexpr Text FORMAT_Fights = u"Lutas por lugares hoje: %1";
inline constexpr Text FORMAT_Waiting = u"Achados do treino: %1";

// The player was attacked and won, and lost; he attacked and won, and lost.
inline constexpr FixedList STRINGS_Log{u"%1 atacou você e perdeu.", u"%1 tomou o seu lugar.",
                                       u"Você tomou o lugar de %1.", u"Você não venceu %1."};
} // namespace STRING_UNDERTOWN
