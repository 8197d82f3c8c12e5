/*
 * Works out what a masking node covers, in one of two ways. MaskRectangle reduces the node and its
 * children to a single upright rectangle in whole pixels, or returns nothing; ApplyMask paints
 * them as a shape and multiplies the picture by its alpha. Both walk the tree with each child's
 * matrix before its parent's and skip children that do not show.
 */
#include "Platform/Display/Mask.h"

#include "Platform/Display/Container.h"
#include "Platform/Display/VectorNode.h"

#include <QPainter>

#include <algorithm>

namespace {
// Bounds are cut to this before they become integers, which very large values would overflow.
constexpr QRectF Everywhere(-1e6, -1e6, 2e6, 2e6);

// Takes down the rectangles that a mask is made of. False when there is more than one, or another shape.
bool IsRectangle(const DisplayNode& mask, const QTransform& matrix, std::optional<QRectF>& found) {
    const auto add = [&](const QRectF& own) {
        // The type test comes first, so a turned rectangle is never stored. The exchange stores
        // this one and returns what was there: a second rectangle therefore gives false.
        return matrix.type() <= QTransform::TxScale && !std::exchange(found, matrix.mapRect(own));
    };
    if (const auto* container = dynamic_cast<const DisplayContainer*>(&mask)) {
        if (const Drawing* surface = container->GraphicsIfAny()) {
            const QPainterPath shape = surface->MaskPath();
            QPainterPath rectangle;
            rectangle.addRect(shape.boundingRect());
            // The outline must match the path that addRect makes of its bounds. An empty surface
            // is passed over.
            if (!shape.isEmpty() && (shape != rectangle || !add(shape.boundingRect()))) return false;
        }
        return std::all_of(container->Children().begin(), container->Children().end(), [&](const auto& child) {
            return !child->Shows() || IsRectangle(*child, child->Matrix() * matrix, found);
        });
    }
    const auto* drawn = dynamic_cast<const VectorNode*>(&mask);
    return (!drawn || drawn->FillsItsBox()) && add(mask.ContentBounds());
}

void PaintShape(QPainter& painter, const DisplayNode& mask, const QTransform& matrix) {
    // Each call sets the whole transform, so a container must fill its own surface before its
    // children replace it.
    painter.setTransform(matrix);
    if (const auto* container = dynamic_cast<const DisplayContainer*>(&mask)) {
        if (const Drawing* surface = container->GraphicsIfAny()) painter.fillPath(surface->MaskPath(), Qt::black);
        for (const auto& child : container->Children())
            if (child->Shows()) PaintShape(painter, *child, child->Matrix() * matrix);
    } else if (dynamic_cast<const VectorNode*>(&mask)) {
        mask.PaintContent(painter);
    } else {
        painter.fillRect(mask.ContentBounds(), Qt::black);
    }
}

// What is drawn half transparent covers all the same.
void Solidify(QImage& shape) {
    // Starting at 1 avoids a division by zero for an empty shape. With 128 as the strongest alpha,
    // 128 becomes 255 and 64 becomes 127, so soft edges stay soft.
    int most = 1;
    const auto eachAlpha = [&](auto&& run) {
        for (int y = 0; y < shape.height(); ++y)
            for (uchar *at = shape.scanLine(y), *end = at + shape.width(); at != end; ++at) run(*at);
    };
    eachAlpha([&](uchar alpha) { most = std::max<int>(most, alpha); });
    if (most < 255) eachAlpha([&](uchar& alpha) { alpha = uchar(alpha * 255 / most); });
}
} // namespace

QRect CoveredPixels(const QRectF& rect) { return (rect & Everywhere).toAlignedRect(); }

QRect ToPixels(const QRectF& rect) {
    const QRectF near = rect & Everywhere;
    // The corners of a QRect are inclusive, hence the -1. From 10.4 to 20.6 it covers pixels 10 to
    // 20, and a neighbour that begins at 20.6 starts at 21.
    return {QPoint(qRound(near.left()), qRound(near.top())),
            QPoint(qRound(near.right()) - 1, qRound(near.bottom()) - 1)};
}

std::optional<QRect> MaskRectangle(const DisplayNode& mask, const QTransform& matrix) {
    std::optional<QRectF> rectangle;
    if (!IsRectangle(mask, matrix, rectangle)) return {};
    // A mask that holds nothing gives an empty rectangle, which differs from no result.
    return ToPixels(rectangle.value_or(QRectF()));
}

void ApplyMask(PlacedImage& picture, const DisplayNode& mask, const QTransform& matrix) {
    QImage shape(picture.Image.size(), QImage::Format_ARGB32_Premultiplied);
    shape.fill(Qt::transparent);
    QPainter painter(&shape);
    painter.setRenderHint(QPainter::Antialiasing);
    // Moves the picture's corner to pixel 0: with the origin at (30, 40), the point (35, 40) lands
    // on (5, 0).
    PaintShape(painter, mask, matrix * QTransform::fromTranslate(-picture.Origin.x(), -picture.Origin.y()));
    painter.end();
    shape.convertTo(QImage::Format_Alpha8);
    Solidify(shape);
    painter.begin(&picture.Image);
    painter.setCompositionMode(QPainter::CompositionMode_DestinationIn);
    painter.drawImage(0, 0, shape);
}
