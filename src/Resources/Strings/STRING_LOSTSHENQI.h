/*
 * Supplies the texts of a maze with chance encounters and of the artifacts that are forged and
 * raised. The two halves are linked by fragments: the points made in the maze are turned into them
 * on leaving. Notices and artifacts come first, then the maze with its fights, dice, hand game and
 * quiz.
 */
#pragma once

#include "Resources/FixedList.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_LOSTSHENQI {
using STRING_PHRASES::STRING_Fight, STRING_PHRASES::STRING_Change;
inline constexpr Text str8 = u"O labirinto está aberto de novo.";
inline constexpr Text str9 = u"O artefato ficou mais forte!";
inline constexpr Text str10 = u"Um artefato perdido voltou ao mundo!";
inline constexpr Text str11 = u"O caminho mudou: há outra coisa aqui.";

// Artifacts
inline constexpr Text FORMAT_Pieces = u"Fragmentos de artefato: %1";
inline constexpr Text STRING_Runs = u"Você ainda está no labirinto.";
inline constexpr Text STRING_CanRun = u"O labirinto espera por você.";
inline constexpr Text STRING_NoRun = u"Por hoje o labirinto está fechado.";
inline constexpr Text STRING_Forge = u"Forjar";
inline constexpr Text STRING_Raise = u"Elevar";
inline constexpr Text FORMAT_From = u"De %1 nível %2";
inline constexpr Text FORMAT_NeedsTalisman = u"Exige um talismã nível %1.";
// %1 is the present level, %2 the next and %3 the gain: 4, 5 and 20 give "Nível 4 → 5: +20".
// FORMAT_Highest has no next level to name.
inline constexpr Text FORMAT_Raise = u"Nível %1 → %2: +%3";
inline constexpr Text FORMAT_Highest = u"Nível %1, o mais alto.";

// Maze
inline constexpr Text FORMAT_Award = u"Fragmentos pelos pontos: %1. Com %2 pontos são %3.";
inline constexpr Text STRING_NoEvent = u"O caminho está livre.";
inline constexpr Text STRING_Exit = u"A saída!";
inline constexpr Text FORMAT_Exit = u"Você saiu com %1 pontos. Fragmentos de artefato: %2.";
inline constexpr Text STRING_Continue = u"Continuar";
// The last percent sign is part of the text: 75 gives "Chance de vitória: 75%".
inline constexpr Text FORMAT_WinRate = u"Chance de vitória: %1%";
inline constexpr Text STRING_Skip = u"Pular";
// The two bets split a die in half: a 3 is still low, a 4 already high.
inline constexpr Text STRING_Low = u"De 1 a 3";
inline constexpr Text STRING_High = u"De 4 a 6";
// Each hand beats the one before it, and the first beats the last, so the order matters to code
// that compares them by index.
inline constexpr FixedList STRINGS_Hands{u"Pedra", u"Papel", u"Tesoura"};
inline constexpr Text FORMAT_Dice = u"Saiu %1!";
inline constexpr Text FORMAT_Hand = u"Ele mostrou: %1!";
inline constexpr Text FORMAT_GainedPoints = u"+%1 pontos";
inline constexpr Text STRING_Quiz = u"Responda";
} // namespace STRING_LOSTSHENQI
