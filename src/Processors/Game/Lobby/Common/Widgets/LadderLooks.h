#pragma once

#include <QtGlobal>

// The module with the looks that all ladders share.
inline constexpr quint32 RESOURCESID_Ladders = 0x070000C9;
