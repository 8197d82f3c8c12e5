/*
 * Holds the Portuguese texts for strengthening wings, changing their look and passing a trial,
 * together with numeric keys of system texts. The lists are read by position, so their order
 * matters as much as their words.
 */
#pragma once

#include "Resources/FixedList.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_WING {
using STRING_PHRASES::FORMAT_Level, STRING_PHRASES::STRING_Fight;
// Keys of the system texts. From the first on, one for each kind of luck.
inline constexpr quint32 WINGS_STRING_006 = 70480006;
inline constexpr quint32 WINGS_STRING_009 = 70480009;
inline constexpr quint32 WINGS_STRING_010 = 70480010;
inline constexpr quint32 WINGS_STRING_011 = 70480011;
// Leaves out 70480012, so adding 1 to the key before doesn't lead here.
inline constexpr quint32 WINGS_STRING_013 = 70480013;

// Position 0 strengthens, 1 transforms and 2 is the trial.
inline constexpr FixedList STRINGS_Tabs{u"Fortalecer", u"Transformar", u"Provação"};
// The position decides the currency: 0 is paid in silver, 1 and 2 in gold. The last two are alike,
// but both are needed to keep index 2 valid.
inline constexpr FixedList FORMATS_Price{u"%1 de prata", u"%1 de ouro", u"%1 de ouro"};
inline constexpr Text FORMAT_Count = u"Restam %1 hoje";
inline constexpr Text STRING_Highest = u"Nível máximo";
inline constexpr Text FORMAT_Gain = u"+%1 de experiência";
inline constexpr Text FORMAT_Feathers = u"Penas coloridas: %1";
inline constexpr Text FORMAT_Stones = u"Pedras do vento: %1";
inline constexpr Text FORMAT_Reset = u"Recomeçar: %1 de ouro";
inline constexpr Text STRING_NoReset = u"Até amanhã";
inline constexpr Text FORMAT_OwnLook = u"Em uso por mais %1.";
inline constexpr Text FORMAT_Lasts = u"Dura %1 horas.";
// Starts with a blank, so it can follow another sentence directly: "Dura 24 horas. Usada: 2x."
inline constexpr Text FORMAT_Activated = u" Usada: %1x.";
inline constexpr Text FORMAT_NeedsVip = u"Exige VIP %1.";
inline constexpr Text FORMAT_Transform = u"Usar %1? Isso gasta %2.";
inline constexpr Text FORMAT_NeedsStage = u"Exige asas de nível %1.";
inline constexpr Text STRING_Use = u"Usar";
inline constexpr Text STRING_Hide = u"Esconder asas";
inline constexpr Text STRING_Show = u"Mostrar asas";
inline constexpr Text FORMAT_OpensAt = u"Abre no nível %1.";
inline constexpr Text FORMAT_Stages = u"Fases vencidas: %1/%2";
inline constexpr Text STRING_Enter = u"Entrar";
inline constexpr Text FORMAT_Boss = u"Chefe: %1";
inline constexpr Text STRING_Done = u"Vencido";
inline constexpr Text STRING_Sweep = u"Varrer";
// Its place is %0, where the patterns above begin with %1. The line break at the end lets further
// lines follow.
inline constexpr Text STRING_REWARDINFO = u"Fase %0 varrida!\n";
inline constexpr Text STRING_ResetSuss = u"A provação recomeça.";
} // namespace STRING_WING
