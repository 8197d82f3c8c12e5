/*
 * Keeps the resource number, the class name and the names of the parts in one place, so that code
 * which fills the mall's pop-up doesn't spell them itself. The strings are plain text to the
 * compiler: a wrong letter still builds and shows only when the part is looked up.
 */
#pragma once

#include "Platform/Text.h"

// The old mall, and the pop-up that sells its goods.
namespace CONST_MALL {
inline constexpr quint32 RESOURCESID_SWF_MALL = 0x07000035;
inline constexpr Text RESOURCE_ClassName_MC_Mall = u"MC_Mall";
inline constexpr qint32 MODEL_Points = 1, MODEL_Gold = 2; // of what it sells

inline constexpr Text RESOURCE_Link_MC_HotOrNew = u"MC_HotOrNew";
inline constexpr Text RESOURCE_Link_MC_Slot = u"MC_Slot";
inline constexpr Text RESOURCE_Link_TF_GoodsName = u"TF_GoodsName";
inline constexpr Text RESOURCE_Link_TF_GoodsNum = u"TF_GoodsNum";
inline constexpr Text RESOURCE_Link_BTN_Reduce = u"BTN_Reduce";
inline constexpr Text RESOURCE_Link_BTN_Add = u"BTN_Add";
inline constexpr Text RESOURCE_Link_BTN_Confirm = u"BTN_Confirm";
inline constexpr Text RESOURCE_Link_BTN_Cancel = u"BTN_Cancel";
inline constexpr Text RESOURCE_Link_MC_Price = u"MC_Price";
inline constexpr Text RESOURCE_Link_MC_NormalPrice = u"MC_NormalPrice";
// The doubled l is in the string as well as in the constant, while MC_NormalPrice has a single
// one. Correcting the string alone would change the name that is looked up.
inline constexpr Text RESOURCE_Link_TF_NormallPrice = u"TF_NormallPrice";
inline constexpr Text RESOURCE_Link_MC_SpecialPrice = u"MC_SpecialPrice";
inline constexpr Text RESOURCE_Link_TF_OriginalPrice = u"TF_OriginalPrice";
inline constexpr Text RESOURCE_Link_MC_Bar = u"MC_Bar";
inline constexpr Text RESOURCE_Link_TF_DiscountPrice = u"TF_DiscountPrice";
inline constexpr Text RESOURCE_Link_MC_VIP = u"MC_VIP";
inline constexpr Text RESOURCE_Link_BTN_BecomeVIP = u"BTN_BecomeVIP";
inline constexpr Text RESOURCE_Link_MC_NowPrice = u"MC_NowPrice";
inline constexpr Text RESOURCE_Link_TF_NowPrice = u"TF_NowPrice";
inline constexpr Text RESOURCE_Link_TF_NoVIP = u"TF_NoVIP";
} // namespace CONST_MALL
