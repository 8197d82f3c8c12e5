/*
 * Portuguese wording for the war between servers: signing up, fighting, scoring, ranking and
 * exchanging tokens or souls. The pet level formats at the top serve GetPetLevel, which picks one
 * of the three by the pet's row.
 */
#pragma once

#include "Platform/Text.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_CROSSSERVERWAR {
using STRING_PHRASES::STRING_None, STRING_PHRASES::STRING_Score;
// A pet's big and small level, by its reincarnations.
inline constexpr Text FORMAT_PetLevel = u"Nv. %0, estrela %1";
// Chosen when the row's NeedTransLv is 1 or 2.
inline constexpr Text FORMAT_ReincarnationPetLevel = u"Renascido, Nv. %0, estrela %1";
// Chosen when NeedTransLv is 3; the 2x is fixed text and not filled in from the row.
inline constexpr Text FORMAT_ReincarnationPetLevel2 = u"Renascido 2x, Nv. %0, estrela %1";

inline constexpr Text STRING_ApplySucceed = u"Inscrição feita!";
inline constexpr Text STRING_ToastSucceed = u"Saúde! Os seus guerreiros agradecem.";
inline constexpr Text STRING_ExchangeSucceed = u"Troca feita!";
inline constexpr Text FORMAT_GetScore = u"Pontos da guerra: +%1";
inline constexpr Text FORMAT_GetTokenCount = u"Fichas da guerra: +%1";

inline constexpr Text STRING_Apply = u"Inscrever-se";
inline constexpr Text STRING_Applied = u"Inscrição feita";
inline constexpr Text STRING_Enter = u"Entrar";
inline constexpr Text STRING_Joins = u"Você luta hoje.";
inline constexpr Text STRING_AppliedLong = u"A sua inscrição vale para a próxima rodada.";
inline constexpr Text STRING_NotApplied = u"Você ainda não se inscreveu.";
inline constexpr Text FORMAT_Date = u"%1/%2/%3"; // day, month, year
inline constexpr Text FORMAT_Season = u"%1 a %2";
inline constexpr Text STRING_AutoOn = u"Automático: sim";
inline constexpr Text STRING_AutoOff = u"Automático: não";
inline constexpr Text STRING_Fight = u"Desafiar";
inline constexpr Text STRING_Defeated = u"Vencido";
inline constexpr Text FORMAT_Score = u"%1 pontos";
// Spreads over three lines, so it needs room for the line breaks.
inline constexpr Text FORMAT_Opponent = u"%1\nPoder: %2\nMascote: %3";
// The price comes first and the purchases left second; swapped, the sentence would still read well
// but be wrong.
inline constexpr Text FORMAT_AskTimes = u"Mais uma luta por %1 de ouro? Hoje restam %2 compras.";
// The two ends of a range of places: 4 and 10 give "4º a 10º lugar".
inline constexpr Text FORMAT_Ranks = u"%1º a %2º lugar";
inline constexpr Text FORMAT_Group = u"Grupo %1";
inline constexpr Text TITLE_WarRanking = u"Ranking da guerra";
inline constexpr Text TITLE_Tokens = u"Trocar fichas";
inline constexpr Text STRING_Tokens = u"Fichas da guerra";
inline constexpr Text TITLE_Souls = u"Trocar almas laranja";
inline constexpr Text STRING_Souls = u"Almas laranja";
inline constexpr Text FORMAT_Souls = u"%1 almas laranja";
inline constexpr Text STRING_Free = u"de graça";
inline constexpr Text FORMAT_Cost = u"%1 de ouro";

// An id without a row gives an empty string, not the word for none that 0 gives.
QString GetPetLevel(quint32 pet); // the level of a BasePet row in words; 0 is no pet
} // namespace STRING_CROSSSERVERWAR
