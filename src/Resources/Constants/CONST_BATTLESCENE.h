#pragma once

#include "Platform/Text.h"

// The stages of a campaign, in which the player walks.
namespace CONST_BATTLESCENE {
inline constexpr quint32 RESOURCESID_BATTLESCENE = 0x07000012;
inline constexpr Text RESOURCE_ClassName_GoTip = u"MC_GoTip";
} // namespace CONST_BATTLESCENE
