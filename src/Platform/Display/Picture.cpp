#include "Platform/Display/Picture.h"

#include <QPainter>

void Picture::Construct(int width, int height, bool transparent, quint32 fill) {
    FImage = QImage(std::max(width, 1), std::max(height, 1), QImage::Format_ARGB32_Premultiplied);
    FImage.fill(QColor::fromRgba(transparent ? fill : fill | 0xFF000000));
}

void Picture::Construct(QImage image) {
    FImage = std::move(image).convertToFormat(QImage::Format_ARGB32_Premultiplied);
}

QImage& Picture::Change() {
    ++FRevision;
    return FImage;
}

quint32 Picture::Pixel(int x, int y) const { return FImage.valid(x, y) ? FImage.pixel(x, y) : 0; }

void Picture::SetPixel(int x, int y, quint32 argb) {
    if (FImage.valid(x, y)) Change().setPixelColor(x, y, QColor::fromRgba(argb));
}

void Picture::Fill(const QRect& rect, quint32 argb) {
    QPainter painter(&Change());
    painter.setCompositionMode(QPainter::CompositionMode_Source);
    painter.fillRect(rect, QColor::fromRgba(argb));
}

Ref<Picture> Picture::Copy() const { return Create<Picture>(FImage); }
