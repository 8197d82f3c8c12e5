#pragma once

#include <QtGlobal>

namespace CONST_PALACE {
inline constexpr quint32 RESOURCESID_Swf_Palace = 0x07000008;

// What the server answers to an entry.
inline constexpr quint32 TYPE_UnEnterPalace = 0;
inline constexpr quint32 TYPE_EnterPalace = 1;
// What it says of the palace.
inline constexpr quint32 STATUS_Close = 0;
inline constexpr quint32 STATUS_Open = 1;
inline constexpr quint32 STATUS_Reset = 2;

inline constexpr qint32 CAPACITY_Top3Reports = 5;
inline constexpr qint32 CAPACITY_CommonReports = 5;
} // namespace CONST_PALACE
