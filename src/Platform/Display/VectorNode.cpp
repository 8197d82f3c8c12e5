/*
 * Renders an SVG drawing, either straight onto a painter or once into an image of its own size.
 * Hits and opacity are read from the pixels of that image, which is made when first needed and
 * then kept.
 */
#include "Platform/Display/VectorNode.h"

#include <QPainter>
#include <QSvgRenderer>

#include <cmath>

void VectorPicture::Paint(QPainter& painter) const {
    QSvgRenderer renderer(FDrawing.Svg.toUtf8());
    renderer.render(&painter, renderer.viewBoxF());
}

const QImage& VectorPicture::Image() {
    if (!FImage.isNull()) return FImage;
    const QRect pixels = Box().toAlignedRect();
    // At least one pixel, since an empty box would give a null image that can't be painted on.
    FImage = QImage(pixels.size().expandedTo({1, 1}), QImage::Format_ARGB32_Premultiplied);
    FImage.fill(Qt::transparent);
    QPainter painter(&FImage);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.translate(-pixels.topLeft());
    Paint(painter);
    return FImage;
}

bool VectorPicture::Covers(QPointF point) {
    const QPoint corner = Box().toAlignedRect().topLeft();
    // Rounded down, as a cast would turn -0.5 into 0 and hit the wrong pixel.
    const QPoint pixel = QPoint(int(std::floor(point.x())), int(std::floor(point.y()))) - corner;
    return Box().contains(point) && Image().valid(pixel) && qAlpha(Image().pixel(pixel));
}

bool VectorPicture::FillsItsBox() {
    if (!FFillsItsBox) {
        const auto* pixels = reinterpret_cast<const QRgb*>(Image().constBits());
        // Rows of four-byte pixels have no padding, so they can be read as one run. A
        // half-transparent pixel counts as filled.
        FFillsItsBox =
            std::all_of(pixels, pixels + Image().sizeInBytes() / 4, [](QRgb pixel) { return qAlpha(pixel); });
    }
    return *FFillsItsBox;
}
