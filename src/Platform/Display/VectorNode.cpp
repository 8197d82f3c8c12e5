#include "Platform/Display/VectorNode.h"

#include <QPainter>
#include <QSvgRenderer>

const VectorPicture::Raster& VectorPicture::At(double scaleX, double scaleY) {
    constexpr size_t sizesKept = 4;
    for (const Raster& raster : FRasters)
        if (raster.ScaleX == scaleX && raster.ScaleY == scaleY) return raster;
    if (FRasters.size() >= sizesKept) FRasters.erase(FRasters.begin());
    return FRasters.emplace_back(Draw(scaleX, scaleY));
}

VectorPicture::Raster VectorPicture::Draw(double scaleX, double scaleY) const {
    const QRectF box = Box();
    const QRect pixels =
        QRectF(box.x() * scaleX, box.y() * scaleY, box.width() * scaleX, box.height() * scaleY).toAlignedRect();
    QImage image(pixels.size().expandedTo({1, 1}), QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.translate(-pixels.topLeft());
    painter.scale(scaleX, scaleY);
    QSvgRenderer renderer(FDrawing.Svg.toUtf8());
    renderer.render(&painter, renderer.viewBoxF());
    return {scaleX, scaleY, pixels.topLeft(), image};
}

bool VectorNode::ContentContains(QPointF own) const {
    if (!FPicture->Box().contains(own)) return false;
    const VectorPicture::Raster& raster = FPicture->At(1, 1);
    const QPoint pixel = QPoint(int(std::floor(own.x())), int(std::floor(own.y()))) - raster.Corner;
    return raster.Image.valid(pixel) && qAlpha(raster.Image.pixel(pixel));
}

void VectorNode::PaintContent(QPainter& painter) const {
    const QTransform matrix = painter.transform();
    const double scaleX = SizeShown(matrix.m11(), matrix.m12()), scaleY = SizeShown(matrix.m21(), matrix.m22());
    if (scaleX * scaleY <= 0) return;
    const VectorPicture::Raster& raster = FPicture->At(scaleX, scaleY);
    if (matrix.type() <= QTransform::TxScale && std::abs(matrix.m11() - scaleX) < 0.001 &&
        std::abs(matrix.m22() - scaleY) < 0.001) {
        // Pixel for pixel, which is far cheaper than a scaled picture.
        painter.setTransform(QTransform::fromTranslate(std::round(matrix.dx()), std::round(matrix.dy())));
    } else {
        painter.scale(1 / scaleX, 1 / scaleY);
    }
    painter.drawImage(raster.Corner, raster.Image);
    painter.setTransform(matrix);
}

// In small steps, so that turning finds the same picture again, and without pictures of any size.
double VectorNode::SizeShown(double a, double b) const {
    const double largest = 4096 / std::max({FPicture->Box().width(), FPicture->Box().height(), 1.0});
    return std::min(std::round(std::hypot(a, b) * 1024) / 1024, largest);
}
