/*
 * Words a war between guilds: the countdown, the queue, the result of a fight and the guild's
 * standing. Arguments count from %1.
 */
#pragma once

#include "Platform/Text.h"

// The war of the guilds.
namespace STRING_ORGANIZATIONALWAR {
inline constexpr Text STRING_Activity_Name = u"Guerra das guildas";
inline constexpr Text STRING_UntilWar = u"A guerra começa em";
inline constexpr Text FORMAT_Place = u"Sua guilda: %1º lugar";
inline constexpr Text STRING_NoVictory = u"Ainda sem vitórias", STRING_Begins = u"A próxima luta já vai começar.";
// Victories come first and the place second, so 3 and 2 read "Vitórias: 3   Lugar: 2".
inline constexpr Text FORMAT_Own = u"Vitórias: %1   Lugar: %2";
// The last percent sign is part of the text: 15 reads "+15%".
inline constexpr Text FORMAT_Added = u"Força da guilda: +%1%";
inline constexpr Text STRING_EnterQueue = u"Quero lutar";
inline constexpr Text STRING_LeaveQueue = u"Sair da fila";
inline constexpr Text STRING_InQueue = u"Na fila. Já vem a sua vez!";
inline constexpr Text STRING_InCamp = u"No acampamento";
inline constexpr Text STRING_IsOver = u"A guerra acabou.";
inline constexpr Text STRING_Won = u"Você venceu a luta!";
inline constexpr Text STRING_Lost = u"Você perdeu a luta.";
} // namespace STRING_ORGANIZATIONALWAR
