/*
 * Holds the ids and names that the loading screens are put together from. The ClassName strings
 * name whole windows, the Link strings the parts within them, and the Frame strings the two starts
 * of the battle loading screen. The strings are the link to the artwork, so one can change only
 * together with it.
 */
#pragma once

#include "Platform/Text.h"

// The loading screens and the window that shows while the connection waits.
namespace CONST_LOADING {
// Zero is a real id here, so it cannot stand for "no resource".
inline constexpr quint32 RESOURCESID_SwfVital_Loading = 0;
inline constexpr quint32 RESOURCESID_SwfVital_SocketLoading = 1;
inline constexpr quint32 RESOURCESID_TexturesVital_LoadingBackgroud = 10000;
inline constexpr quint32 RESOURCESID_TexturesVital_LoadingBackgroudNewUser = 10001;

inline constexpr Text RESOURCE_ClassName_MC_Loading = u"MC_MainLoading";
inline constexpr Text RESOURCE_Link_MC_ProgressBigBar01 = u"MC_ProgressBigBar01";
inline constexpr Text RESOURCE_Link_MC_Head = u"MC_Head";
inline constexpr Text RESOURCE_Link_MC_Effect = u"MC_Effect";
inline constexpr Text RESOURCE_Link_MC_LoadingSmallPanel = u"MC_LoadingSmallPanel";
inline constexpr Text RESOURCE_Link_MC_Fading = u"MC_Fading";
inline constexpr Text RESOURCE_Link_TF_ProgressSmall = u"TF_ProgressSmall";
inline constexpr Text RESOURCE_Link_MC_ProgressSmallBar01 = u"MC_ProgressSmallBar01";
inline constexpr Text RESOURCE_Link_TF_LoadingTips = u"TF_LoadingTips";
inline constexpr Text RESOURCE_ClassName_MC_SocketLoading = u"MC_SocketLoading";
inline constexpr Text RESOURCE_Link_MC_KestorAnim = u"MC_KestorAnim";
inline constexpr Text RESOURCE_Link_TF_Lable = u"TF_Lable";
// MC_ProgressBigBar is also the beginning of the names ending in 01 and 02, so these have to be
// compared whole.
inline constexpr Text RESOURCE_Link_MC_ProgressBigBar02 = u"MC_ProgressBigBar02";
inline constexpr Text RESOURCE_Link_MC_ProgressBigBar = u"MC_ProgressBigBar";
inline constexpr Text RESOURCE_Link_TF_ProgressBig = u"TF_ProgressBig";
inline constexpr Text RESOURCE_Link_MC_ProgressSmallBar = u"MC_ProgressSmallBar";
inline constexpr Text RESOURCE_ClassName_MC_Battle_Loading = u"MC_Battle_Loading";
inline constexpr Text RESOURCE_Link_Battle_Circling = u"MC_Circling";
// The string starts with TF_, like TF_ProgressBig, and not with MC_ like the bars above.
inline constexpr Text RESOURCE_Link_Battle_ProgressBar = u"TF_ProgressBar";
inline constexpr Text RESOURCE_Frame_Battle_Start1 = u"Start1";
inline constexpr Text RESOURCE_Frame_Battle_Start2 = u"Start2";
} // namespace CONST_LOADING
