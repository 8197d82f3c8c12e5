#pragma once

#include "Platform/Display/Stage.h"

namespace CONST_CURSOR {
// Sequences of the cursor texture.
inline constexpr quint32 CURSORID_Default = 0xFFFFFFFF; // none of its own
inline constexpr quint32 CURSORID_NPC = 0;
inline constexpr quint32 CURSORID_Enemy = 1;

// Styles of the system's pointer.
inline constexpr Stage::Cursors MOUSECURSOR_AUTO = Stage::Auto;
inline constexpr Stage::Cursors MOUSECURSOR_HAND = Stage::Hand;
inline constexpr Stage::Cursors MOUSECURSOR_BUTTON = Stage::Button;
inline constexpr Stage::Cursors MOUSECURSOR_ARROW = Stage::Arrow;
inline constexpr Stage::Cursors MOUSECURSOR_IBEAM = Stage::Beam;
} // namespace CONST_CURSOR
