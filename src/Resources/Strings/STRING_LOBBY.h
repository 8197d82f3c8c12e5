/*
 * Holds the resource ids of the loading pictures for the start and for battles, plus one text on
 * the level that opens chakra training.
 */
#pragma once

#include "Resources/FixedList.h"

namespace STRING_LOBBY {
inline constexpr Text FORMAT_OPEN_BIGDIPPER_LEVEL = u"O treino de chakra libera no Nv.%0";

// Pictures by edition, chosen by CONST_PLATE: all lists of a kind have the same length.
inline constexpr FixedList RESOURCESID_Textures_StartLoading{10000u, 10001u, 10002u, 10003u};
inline constexpr FixedList RESOURCESID_Textures_StartLoading_2{10004u, 10005u, 10006u, 10007u};
// The ids jump from 10009 to 10016 here, so they can't be computed from the list's first id.
inline constexpr FixedList RESOURCESID_Textures_StartLoading_3{10008u, 10009u, 10016u, 10017u};
inline constexpr FixedList RESOURCESID_Textures_StartLoading_4{10018u, 10019u, 10020u, 10021u};
inline constexpr FixedList RESOURCESID_Textures_StartLoading_5{10022u, 10023u, 10024u, 10025u};
// Battle lists hold two pictures, the start lists four: index 3 is valid there and past the end
// here.
inline constexpr FixedList RESOURCESID_Textures_BattleLoadingBackgroudVec{2000u, 2001u};
inline constexpr FixedList RESOURCESID_Textures_BattleLoadingBackgroudVec_2{2002u, 2003u};
inline constexpr FixedList RESOURCESID_Textures_BattleLoadingBackgroudVec_3{2004u, 2005u};
} // namespace STRING_LOBBY
