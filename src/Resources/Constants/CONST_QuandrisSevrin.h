#pragma once

#include <QtGlobal>

// The privilege.
namespace CONST_QuandrisSevrin {
inline constexpr quint32 ConfigTimeValue = 0; // with the level it gives the row in TNightPowerConfig
} // namespace CONST_QuandrisSevrin
