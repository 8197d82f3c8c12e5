/*
 * Resource numbers for separate windows, one each. They come from three ranges, 0x07, 0x98 and
 * 0xF2, so a number can't be worked out from its neighbour.
 */
#pragma once

#include "Platform/Text.h"

// The windows around the account.
namespace CONST_SERVICE {
inline constexpr quint32 RESOURCESID_InviteCode = 0x07000071;
inline constexpr quint32 RESOURCESID_Swf_BugCommit = 0x07000016;
inline constexpr quint32 MARLO_SIMIDA = 0x07000065;
inline constexpr quint32 RESOURCESID_BindEmail = 0xF2000001;
inline constexpr quint32 RESOURCESID_AccountSafe = 0xF2000002;
inline constexpr quint32 RESOURCESID_AccountTransfer = 0x98000128;
inline constexpr quint32 RESOURCESID_UpdateList = 0x98000008;
inline constexpr quint32 RESOURCESID_BugList = 0x98000009;
} // namespace CONST_SERVICE
