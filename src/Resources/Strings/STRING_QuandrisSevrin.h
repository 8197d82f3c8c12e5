#pragma once

#include "Platform/Text.h"

namespace STRING_QuandrisSevrin {
inline constexpr Text Sevrin_ = u"Privilégio: EXP+%0";
} // namespace STRING_QuandrisSevrin
