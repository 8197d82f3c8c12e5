#pragma once

#include "Platform/Text.h"

namespace CONST_NINJAPRACTICE {
inline constexpr quint32 JinNaPractice_RootId = 0x07000009;
inline constexpr Text Practice_RootName = u"MC_NinJaPractice";

// The items that a reincarnation takes: the first two, and the third.
inline constexpr quint32 ReinCarnationNeedStuffId = 14100301;
inline constexpr quint32 ReinCarnationNeedStuffIdThree = 14100302;
} // namespace CONST_NINJAPRACTICE
