#pragma once

#include "Resources/FixedList.h"

// The texts of tooltips and of rich text. Fonts in order of preference.
namespace CONST_OVERLAYER {
inline constexpr FixedList TEXT_ANTIALIAS_FontSetName{u"微软雅黑", u"Arial Unicode MS", u"Arial"};
inline constexpr FixedList TEXT_ANTIALIAS_FontSetSize{12, 12, 12};
inline constexpr FixedList TEXT_ANTIALIAS_FontSetBold{false, false, false};
} // namespace CONST_OVERLAYER
