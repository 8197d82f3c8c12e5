#pragma once

#include <QString>

// Rows of the system-language table for the soul formations of pets. In these texts %L, %R and %X stand for <, > and /.
namespace STRING_SOULFORMATION {
inline constexpr quint32 STRING_001 = 70101013;
inline constexpr quint32 STRING_002 = 70101014;
inline constexpr quint32 STRING_003 = 70101015;
inline constexpr quint32 STRING_004 = 70101016;
inline constexpr quint32 STRING_005 = 70101017;
inline constexpr quint32 STRING_006 = 70101018;
inline constexpr quint32 STRING_007 = 70101019;
inline constexpr quint32 STRING_008 = 70101020;
inline constexpr quint32 STRING_009 = 70101021;
inline constexpr quint32 STRING_010 = 70101022;
inline constexpr quint32 STRING_0010 = 70101026;
inline constexpr quint32 STRING_0011 = 70101027;
inline constexpr quint32 STRING_0012 = 70101028;
inline constexpr quint32 STRING_0013 = 70101029;
inline constexpr quint32 STRING_0014 = 70101030;
inline constexpr quint32 STRING_0015 = 70101032;
inline constexpr quint32 STRING_0016 = 70101033;
inline constexpr quint32 STRING_0017 = 70101034;

// The text of such a row, with its marks replaced.
QString GetMarkedText(quint32 key);
// The name of the item that row 1 of the ConfigValue table names, "" without that row.
QString Wings_GeneralItemName();
} // namespace STRING_SOULFORMATION
