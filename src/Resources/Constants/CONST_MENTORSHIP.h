#pragma once

#include <QtGlobal>

// Masters and their disciples.
namespace CONST_MENTORSHIP {
inline constexpr quint32 IDENTITY_Freedom = 0;
inline constexpr quint32 IDENTITY_Master = 1;
inline constexpr quint32 IDENTITY_Disciple = 2;
} // namespace CONST_MENTORSHIP
