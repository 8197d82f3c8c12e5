#pragma once

#include <QtGlobal>

inline constexpr quint32 RESOURCESID_Swf_Palace = 0x07000008;

// Rows of the configuration: what one more challenge costs, and not to wait for the next; seconds between two of them;
// the titles of the best, `[[1,1,101],[2,3,102]]`: from the first rank to the second it is the third.
inline constexpr quint32 PALACE_ChallengeCost = 60480001, PALACE_ClearCost = 60480002;
inline constexpr quint32 PALACE_Wait = 60480003, PALACE_Titles = 60480004;
