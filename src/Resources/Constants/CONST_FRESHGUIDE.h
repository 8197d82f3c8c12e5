#pragma once

#include <QtGlobal>

namespace CONST_FRESHGUIDE {
inline constexpr quint32 RESOURCESID_FreshGuide_Welcome = 0x32000000;
inline constexpr quint32 RESOURCESID_FreshGuide_Welcome_2 = 0x32000001; // the other platform's editions
} // namespace CONST_FRESHGUIDE
