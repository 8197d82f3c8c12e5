/*
 * Holds the Portuguese texts of a treasure hunt as compile-time constants: plain sentences for
 * outcomes, and patterns whose numbered places are filled with values in order. STRING_RefreshWin
 * is the exception, for its place is the word %name% and has to be replaced by that word.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_TREASUREMAP {
inline constexpr Text STRING_RefreshWin = u"Você achou um %name%!";
inline constexpr Text STRING_RefreshLost = u"O mapa continua o mesmo.";
inline constexpr Text STRING_FightLost = u"O tesouro escapou.";
inline constexpr Text STRING_NoMoreToday = u"Por hoje chega. Volte amanhã!";
inline constexpr Text STRING_Arrived = u"chegou";
inline constexpr Text STRING_Delivered = u"O tesouro chegou! O prêmio é seu.";
inline constexpr Text STRING_Exchanged = u"Troca feita!";
inline constexpr Text FORMAT_OnTheWay = u"%1: %2"; // the map, how long it still takes
inline constexpr Text FORMAT_Times = u"Escoltas: %1/%2  Roubos: %3/%4";
inline constexpr Text FORMAT_Name = u"%1 (%2)";
inline constexpr Text FORMAT_Map = u"%1 (roubos: %2)";
inline constexpr Text FORMAT_Tip = u"%1\nPatente: %2\n%3";
inline constexpr Text STRING_Won = u"Venceu a última disputa";
inline constexpr Text STRING_NotWon = u"Ainda não venceu hoje";
inline constexpr Text FORMAT_Owned = u"tem %1";
inline constexpr Text STRING_Dig = u"O tesouro está debaixo de um destes montes. Cave!";
// The position is the distance: 0 is the treasure itself, 1 the mound right beside it. There are
// four entries, so any larger distance has to be held to 3.
inline constexpr Text STRINGS_Near[] = {u"Achou o tesouro!", u"Quente! Está bem ao lado.", u"Morno: mais um pouco.",
                                        u"Frio, frio..."}; // by how far it is
// Ends in a line break, so that several reports can be joined into one list.
inline constexpr Text FORMAT_Report = u"%1 roubou %2: %3\n";
inline constexpr Text STRING_NoReport = u"Ninguém foi roubado por enquanto.";
} // namespace STRING_TREASUREMAP
