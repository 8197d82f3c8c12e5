/*
 * Portuguese wording for daily tasks: accepting, finishing and swapping them, and the points they
 * bring.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_DAILYTASK {
inline constexpr Text STRING_AcceptTask = u"Tarefa aceita.";
inline constexpr Text STRING_FinishOneTask = u"Tarefa concluída!";
// Counts from %0, unlike the formats further down, which count from %1.
inline constexpr Text FORMAT_Progess_AddPoint = u"Pontos do dia +%0";
inline constexpr Text STRING_RefreshTask = u"As tarefas foram trocadas.";
inline constexpr Text FORMAT_Progress = u"%1/%2";
inline constexpr Text FORMAT_Points = u"+%1 pontos";
// 10 and 5 give "+10 pontos, +5 de bônus".
inline constexpr Text FORMAT_PointsWithExtra = u"+%1 pontos, +%2 de bônus";
inline constexpr Text FORMAT_AtOnce = u"Na hora: %1"; // what finishing it at once brings
inline constexpr Text FORMAT_Refresh = u"Trocar (%1)";
} // namespace STRING_DAILYTASK
