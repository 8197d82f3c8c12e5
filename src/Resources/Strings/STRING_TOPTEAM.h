/*
 * Portuguese texts for elite teams: entering a room, getting ready, searching for opponents,
 * handing over the captaincy and counting what a battle yields. The using directive makes the
 * names of STRING_ROOM reachable through STRING_TOPTEAM, and a name defined here takes precedence
 * over the same name there.
 */
#pragma once

#include "Resources/Strings/STRING_ROOM.h"

namespace STRING_TOPTEAM {
using namespace STRING_ROOM;

inline constexpr Text STRING_FunctionNoOpen = u"A equipe de elite ainda não está aberta para você.";
inline constexpr Text STRING_JoinExccess = u"Você entrou na sala.";
// Index 0 starts the search, 1 reports a player ready, 2 cancels.
inline constexpr FixedList STRING_StartOrCancel{u"Procurar luta", u"Estou pronto", u"Cancelar"};
inline constexpr FixedList STRING_AutoBattle{u"Ficar pronto sozinho", u"Começar sozinho"};
inline constexpr Text STRING_NotInRankings = u"fora da lista";
inline constexpr Text FORMAT_Matching = u"Procurando adversários… %1";
inline constexpr Text STRING_Matching = u"A sala está procurando adversários.";
// Three sides of one handover: 0 asks the captain who gives, 1 the member who requests, 2 the one
// who must agree. Each takes one name.
inline constexpr FixedList FORMAT_Transfer{u"Entregar a capitania a %1?",
                                           u"Pedir a capitania? %1 e os outros verão o pedido.",
                                           u"%1 quer ser capitão. Você concorda?"};
// %1 is the caption of an option, shown in quotes. The entries of STRING_AutoBattle fit it.
inline constexpr Text FORMAT_CancelMatchFirst = u"Desligue antes \"%1\".";
inline constexpr Text STRING_MustCancelReady = u"Desligue antes o começo automático.";
inline constexpr Text STRING_NoFriend = u"Não há ninguém para convidar.";
inline constexpr Text STRING_ChargeSuccess = u"Troca feita.";

inline constexpr Text STRING_Mall = u"Loja das equipes";
inline constexpr Text STRING_Points = u"Emblemas Ninja";
inline constexpr Text STRING_Ranking = u"Ranking";
inline constexpr Text CAPTION_Score = u"Pontos";
inline constexpr Text FORMAT_Times = u"%1 às %2";
inline constexpr Text FORMAT_HallPlayer = u"%1 · %2";

// What a battle has yielded.
inline constexpr Text STRING_Score = u"Pontos: %1 (+%2)";
inline constexpr Text STRING_Point = u"Emblemas Ninja: +%1";
} // namespace STRING_TOPTEAM
