/*
 * Holds the names by which a list row and its parts are found, and the frame numbers of the row's
 * states. Text arrives through FixedList.h, which includes Platform/Text.h.
 */
#pragma once

#include "Resources/FixedList.h"

// The row of an equipment list, and the talisman window.
namespace CONST_TALISMAN {
inline constexpr Text RESOURCE_ClassName_MC_SingleEquip = u"MC_SingleEquip";
inline constexpr Text RESOURCE_Link_TF_TalismanName = u"TF_TalismanName";
inline constexpr Text RESOURCE_Link_TF_TalismanLevel = u"TF_TalismanLevel";
inline constexpr Text RESOURCE_Link_MC_Slot = u"MC_Slot";
inline constexpr Text RESOURCE_Link_MC_Option = u"MC_Option";
inline constexpr Text RESOURCE_Link_MC_Selected = u"MC_Selected";
inline constexpr Text RESOURCE_Link_MC_UnSelect = u"MC_UnSelect";
// The states count from 1, so 0 stands for none of them.
inline constexpr int MC_Frame_disabled = 1;
inline constexpr int MC_Frame_Normal = 2;
inline constexpr int MC_Frame_Over = 3;
inline constexpr int MC_Frame_Selected = 4;
} // namespace CONST_TALISMAN
