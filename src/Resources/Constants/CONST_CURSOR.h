#pragma once

#include "Platform/Text.h"

namespace CONST_CURSOR {
// Sequences of the cursor texture.
inline constexpr quint32 CURSORID_Default = 0xFFFFFFFF; // none of its own
inline constexpr quint32 CURSORID_NPC = 0;
inline constexpr quint32 CURSORID_Enemy = 1;

// Styles of the system's pointer.
inline constexpr Text MOUSECURSOR_AUTO = u"auto";
inline constexpr Text MOUSECURSOR_HAND = u"hand";
inline constexpr Text MOUSECURSOR_BUTTON = u"button";
inline constexpr Text MOUSECURSOR_ARROW = u"arrow";
inline constexpr Text MOUSECURSOR_IBEAM = u"beam";
} // namespace CONST_CURSOR
