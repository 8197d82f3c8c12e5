#pragma once

#include <QtGlobal>

// Rows of the system-language table for the master road. In these texts %L, %R and %X stand for <, > and /.
namespace STRING_MASTERROAD {
inline constexpr quint32 STRING_006 = 70600006; // the manifesto is kept
inline constexpr quint32 STRING_007 = 70600007; // needs %1 points in the venue %0
} // namespace STRING_MASTERROAD
