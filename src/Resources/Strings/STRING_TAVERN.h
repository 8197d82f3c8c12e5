/*
 * Portuguese texts for a tavern where games are played for souls and heroes are recruited. Places
 * count from %0 in the messages about results and from %1 in the FORMAT_ patterns defined here.
 */
#pragma once

#include "Resources/FixedList.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_TAVERN {
using STRING_PHRASES::FORMAT_Gold, STRING_PHRASES::FORMAT_Silver;
// Ends in a space because what was learned is appended to it.
inline constexpr Text Congratulate = u"Parabéns! Você aprendeu ";
inline constexpr Text BuySuccessful = u"Compra feita!";
inline constexpr Text ChangeSuccessful = u"Almas trocadas!";
inline constexpr Text RecruitOk = u"Um novo herói está com você!";
inline constexpr Text ResultMoney = u"Perdeu... %0 de prata de volta";
inline constexpr Text ResultSouls = u"Ganhou %0 almas!";
inline constexpr Text STRING_ViolentSuccess = u"Limpou a mesa: %0 %1!";
inline constexpr Text STRING_Invite = u"Convidar", STRING_ViewGuest = u"Ver", STRING_Play = u"Jogar";
inline constexpr Text STRING_LeaveGames = u"Ainda há partidas pagas. Levantar mesmo assim?";
inline constexpr Text FORMAT_Prize = u"Prêmio: %1", FORMAT_Price = u"Custa: %1"; // beside the picture of the soul
// In FORMAT_Lacks the second argument is printed first: "almas azuis" and 5 give "Faltam 5: almas
// azuis".
inline constexpr Text STRING_Known = u"Já está com você", FORMAT_Lacks = u"Faltam %2: %1";
inline constexpr Text FORMAT_Room = u"Sala %1";
inline constexpr Text FORMAT_RoomLevel = u"Esta sala se abre no %1.", FORMAT_RoomVip = u"Esta sala é para VIP %1.";
inline constexpr Text FORMAT_Log = u"%1, %2 · %3: %4 %5";
// The index is the colour. Blue is 3, purple 4, gold 5 and red 6, so the leading entries must stay
// or every name shifts.
inline constexpr FixedList ColorDescription{
    u"", u"", u"", u"almas azuis", u"almas roxas", u"almas douradas", u"almas vermelhas"};
inline constexpr FixedList MoraModes{u"Normal", u"Avançado", u"Dez partidas", u"Dez vitórias", u"Mesa cheia"};
} // namespace STRING_TAVERN
