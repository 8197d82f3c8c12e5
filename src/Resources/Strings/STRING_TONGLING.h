#pragma once

#include "Platform/Text.h"

namespace STRING_TONGLING {
// The potential has reached what a hero can have before his next reincarnation.
inline constexpr Text TONGLING_57 = u"Potencial no limite: o herói precisa renascer.";
inline constexpr Text TONGLING_58 = u"Potencial no limite: o herói precisa renascer pela segunda vez.";
} // namespace STRING_TONGLING
