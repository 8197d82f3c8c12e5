#pragma once

#include "Resources/FixedList.h"

namespace CONST_FONTLIBRARY {
inline constexpr quint32 RESOURCESID_Font_Kestor_UI_00 = 0;
inline constexpr Text FONT_CLASSNAME_FontKestor_UI_00 = u"FontKestor_UI_00";
inline constexpr Text FONT_NAME_Kestor_UI_00 = u"黑体";
inline constexpr Text NormalFounts = u"宋体";

// Fonts loaded and registered at the start: none, the faces above are looked for among those of the device.
inline constexpr FixedList<quint32, 0> RESOURCESID_Fonts{};
inline constexpr FixedList<Text, 0> FONT_CLASSNAMES{};
} // namespace CONST_FONTLIBRARY
