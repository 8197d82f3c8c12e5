#pragma once

#include "Resources/FixedList.h"

// The watch over play time and server time. Times are milliseconds.
namespace CONST_INSPECTOR {
inline constexpr quint32 SYNCHRONIZE_SEVERY_TIME = 300000;
inline constexpr qint64 SLEEP_Least = 2000; // of the computer: the server is asked at once
inline constexpr qint32 TIME_INTERVAL_InspectorAntiAddiction = 60000;
// Play time at which each reminder is due.
inline constexpr FixedList TIME_Radix_InspectorAntiAddictions{3600000, 7200000, 10800000, 13800000, 14340000, 14400000};
inline constexpr qint32 TIME_AntiAddictionUpperLimit = TIME_Radix_InspectorAntiAddictions.Count();
inline constexpr Text LOCAL_STORAGEL_NAME = u"KestorGame";

// Kinds of account; the launch parameters number them otherwise.
inline constexpr quint32 TYPE_ANTIADDICTION_UNREGISTERED = 0;
inline constexpr quint32 TYPE_ANTIADDICTION_ADULTHOOD = 1;
inline constexpr quint32 TYPE_ANTIADDICTION_UNDERAGE = 2;
} // namespace CONST_INSPECTOR
