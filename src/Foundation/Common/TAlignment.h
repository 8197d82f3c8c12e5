#pragma once

#include <QtGlobal>

// How something sits on a point or in a row. Any other value means left or top.
namespace TAlignment {
inline constexpr qint32 HORIZONTAL_Left = 0;
inline constexpr qint32 HORIZONTAL_Center = 1;
inline constexpr qint32 HORIZONTAL_Right = 2;
inline constexpr qint32 VERTICAL_Top = 0;
inline constexpr qint32 VERTICAL_Center = 1;
inline constexpr qint32 VERTICAL_Bottom = 2;

// What lies to the left of the point, or above it, of something of that size.
constexpr double Before(qint32 alignment, double size) {
    return alignment == HORIZONTAL_Center ? size / 2 : alignment == HORIZONTAL_Right ? size : 0;
}
} // namespace TAlignment
