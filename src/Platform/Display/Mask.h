#pragma once

#include "Platform/Display/Filters.h"

#include <QTransform>

#include <optional>

class DisplayNode;

// The shape of a node that clips another: what it covers, whatever its colours and their alpha are.

// In whole pixels, when it is an upright rectangle.
std::optional<QRect> MaskRectangle(const DisplayNode& mask, const QTransform& matrix);
// Cuts a picture to any shape.
void ApplyMask(PlacedImage& picture, const DisplayNode& mask, const QTransform& matrix);

// Where a rectangle lies in whole pixels. What meets in between meets there too.
QRect ToPixels(const QRectF& rect);
QRect CoveredPixels(const QRectF& rect); // all that it touches
