#pragma once

#include "Platform/Text.h"

// The module of the new mall.
namespace CONST_STORE {
inline constexpr quint32 This_Resource_Id = 0x0700002C;
inline constexpr Text This_Panel_ = u"MC_Store";
} // namespace CONST_STORE
