/*
 * One resource number, from the same 0x07 range as CONST_NIJIASTAR's.
 */
#pragma once

#include <QtGlobal>

namespace CONST_NinjaRelationship {
inline constexpr quint32 RESOURCE_NINJARELATIONSHIP = 0x07000021;
}
