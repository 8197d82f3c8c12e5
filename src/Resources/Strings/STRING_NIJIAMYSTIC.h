/*
 * Words an exchange paid in points, with its levels, daily counts and a burst that yields extra
 * materials.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_NIJIAMYSTIC {
inline constexpr Text FORMAT_Name = u"%1 Nv. %2";
inline constexpr Text FORMAT_Cost = u"%1 pontos";
// %2 is a further cost after the points.
inline constexpr Text FORMAT_CostExtra = u"%1 pontos, %2";
inline constexpr Text STRING_Highest = u"Nível máximo";
inline constexpr Text FORMAT_Times = u"Trocas hoje: %1  Coletas: %2";
inline constexpr Text FORMAT_Boom = u"Explosão! Materiais a mais: %1.";
} // namespace STRING_NIJIAMYSTIC
