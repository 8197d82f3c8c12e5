#pragma once

#include "Resources/Constants/CONST_MODULES.h"

namespace CONST_MAGIC {
inline constexpr quint32 RESOURCESID_Swf_Magic = 0x07000000 + CONST_MODULES::MODULE_Magic;

// The ways to practise.
inline constexpr quint32 TYPE_SilverPractice = 1;
inline constexpr quint32 TYPE_GoldPractice = 2;
inline constexpr quint32 TYPE_AdvancedPractice = 3; // with the essence of the mountain
inline constexpr quint32 COUNT_Batch = 10;

inline constexpr quint32 ARTICLE_Essence = 14100311;
} // namespace CONST_MAGIC
