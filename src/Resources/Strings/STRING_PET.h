/*
 * Covers what is said about a pet: training, looks, soul, formation and summoning. Most formats
 * count their arguments from %0, but FORMAT_UpgradeSuccess has named ones, so look at the text
 * itself before filling it.
 */
#pragma once

#include "Resources/FixedList.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_PET {
using STRING_PHRASES::STRING_Activate;
// The level is part of the text, so it must be kept in step with the level at which the soul
// really opens. FORMAT_UnlockLevel takes its condition as an argument instead.
inline constexpr Text STRING_SoulLimit = u"Abre no nível 72 do seu personagem.";
inline constexpr Text FORMAT_UnlockLevel = u"Abre no %0.";
inline constexpr Text STRING_Used = u"Acompanhar";
inline constexpr Text STRING_UnUse = u"Descansar";
inline constexpr Text FORMAT_NoCrit = u"O mascote ganhou %0 de experiência.";
// Only the experience is passed, since the text itself speaks of a single stroke of luck. The
// formats for several take the count first.
inline constexpr Text FORMAT_OneSmallCrit = u"Golpe de sorte! %0 de experiência.";
// The experience is %2 here, after both counts, but %1 in the two formats below, which name one
// kind of luck only. With 3 lucky strokes, 1 supreme and 500 experience this reads "Golpes de
// sorte: 3. Supremos: 1. Experiência: 500."
inline constexpr Text FORMAT_GoodRP = u"Golpes de sorte: %0. Supremos: %1. Experiência: %2.";
inline constexpr Text FORMAT_SeveralSmallCrit = u"Golpes de sorte: %0. Experiência: %1.";
inline constexpr Text FORMAT_SeveralBigCrit = u"Golpes supremos: %0. Experiência: %1.";
inline constexpr Text FORMAT_NoRP = u"O treino rendeu %0 de experiência.";
inline constexpr Text FORMAT_UpgradeSuccess = u"%name% ganhou %exp% de experiência.";

// The order is that of the tabs, so a new or moved entry shifts the names after it. The length is
// deduced from the entries.
inline constexpr FixedList STRINGS_Tabs{Text(u"Treino"), Text(u"Aparência"), Text(u"Alma"), Text(u"Formação"),
                                        Text(u"Invocar")};
inline constexpr Text FORMAT_Form = u"Nível %0, estrela %1";
inline constexpr Text FORMAT_Values = u"Força +%0   Agilidade +%1   Chakra +%2   HP +%3",
                      FORMAT_Gives = u"Cada herói: %0";
inline constexpr Text FORMAT_NextStar = u"Na próxima estrela: %0";
inline constexpr Text STRING_Top = u"O mascote já sabe tudo.";
inline constexpr Text STRING_Evolves = u"Pronto para evoluir!";
inline constexpr Text FORMAT_Evolved = u"O seu mascote evoluiu: %1!";
inline constexpr Text FORMAT_TrainSilver = u"Treinar ×%0 (%1 de prata)";
inline constexpr Text FORMAT_TrainGold = u"Treinar ×%0 (%1 de ouro)";
// A prefix for an upper limit; its closing space separates it from the amount.
inline constexpr Text STRING_UpTo = u"até ";
inline constexpr Text FORMAT_SureTrain = u"Treinar ×%0 por %1 de ouro?";
// Takes the number of trainings, the most they can cost and the silver owned. The cost is worded
// as a limit: 10, 5000 and 8000 read "Treinar ×10? Isso leva até 5000 dos seus 8000 de prata."
inline constexpr Text FORMAT_SureTrainSilver = u"Treinar ×%0? Isso leva até %1 dos seus %2 de prata.";
inline constexpr Text STRING_Choose = u"Escolher";
inline constexpr Text STRING_Chosen = u"Em uso";
inline constexpr Text STRING_Summon = u"Invocar";
inline constexpr Text FORMAT_AskSummon = u"Invocar %0? %1"; // whom, and what it takes
inline constexpr Text STRING_SummonOk = u"Uma nova aparência atendeu ao chamado!";
inline constexpr Text FORMAT_Soul = u"%0, passo %1";
// The number of trainings comes before their price in souls: 5 and 200 read "×5 (200 almas)".
inline constexpr Text FORMAT_TrainSoul = u"×%0 (%1 almas)";
inline constexpr Text FORMAT_SoulStep = u"Passo %0";
inline constexpr Text STRING_SoulNote =
    u"Cada treino custa almas. A alma passa de uma série à outra e fica mais forte.";
inline constexpr Text STRING_SoulForm = u"O mascote treina a alma depois que evolui.";
inline constexpr Text FORMAT_SoulGain = u"%0 +%1";
inline constexpr Text STRING_Cancel = u"Desativar";
inline constexpr Text STRING_Open = u"Abrir";
inline constexpr Text STRING_Raise = u"Fortalecer";
inline constexpr Text FORMAT_Stones = u"%0 pedras";
inline constexpr Text FORMAT_DayLeft = u"Hoje: mais %0";
inline constexpr Text STRING_Exchange = u"Trocar";
} // namespace STRING_PET
