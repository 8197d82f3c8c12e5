/*
 * Words the trials of rebirth and their wheel of fate, and names the tiers and difficulties.
 * AutoFireTip counts its arguments from %0, the other formats from %1.
 */
#pragma once

#include "Resources/FixedList.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_REBIRTHREALM {
using STRING_PHRASES::FORMAT_Stage, STRING_PHRASES::FORMAT_Attribute;
inline constexpr Text Throuded = u"Você já atravessou o renascimento. Agora gire a roda do destino!";
inline constexpr Text NotComeIn = u"Hoje você já entrou em outro caminho.";
// The count is passed last but shown before the item: 12, "Pedra" and 3 read "chegou à prova 12 e
// trouxe 3 x Pedra".
inline constexpr Text AutoFireTip = u"A luta automática chegou à prova %0 e trouxe %2 x %1.";

inline constexpr FixedList STRINGS_Tiers{Text(u"Vale"), Text(u"Montanha"), Text(u"Abismo")};
// Lower case lets these follow a tier's name, as in "Vale difícil".
inline constexpr FixedList STRINGS_Difficulties{Text(u"comum"), Text(u"difícil"), Text(u"infernal")};
inline constexpr Text FORMAT_Group = u"%1 %2";
inline constexpr Text FORMAT_Turns = u"Giros: %1";
inline constexpr Text FORMAT_Samsara = u"%1 · nível %2";
inline constexpr Text FORMAT_Need = u"%1/%2";
inline constexpr Text STRING_Highest = u"Não há nível mais alto.";
} // namespace STRING_REBIRTHREALM
