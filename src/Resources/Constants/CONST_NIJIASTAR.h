#pragma once

#include <QtGlobal>

namespace CONST_NIJIASTAR {
inline constexpr quint32 RESOURCESID_Swf_NjiaStar = 0x07000023;
inline constexpr qint32 CAPACITY_NijiaStar = 10; // stars of a hero
} // namespace CONST_NIJIASTAR
