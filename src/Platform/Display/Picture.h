#pragma once

#include "Platform/Object.h"

#include <QImage>

// A picture in memory, shared by reference and compared by identity. Pixels are premultiplied inside and read as plain
// 0xAARRGGBB.
class Picture : public Object {
public:
    void Construct(int width, int height, bool transparent = true, quint32 fill = 0);
    void Construct(QImage image);

    int Width() const { return FImage.width(); }
    int Height() const { return FImage.height(); }
    QRect Rect() const { return FImage.rect(); }
    const QImage& Image() const { return FImage; }
    QImage& Change(); // for painting into it; caches notice
    quint64 Revision() const { return FRevision; }

    quint32 Pixel(int x, int y) const; // outside: 0
    void SetPixel(int x, int y, quint32 argb);
    void Fill(const QRect& rect, quint32 argb);
    Ref<Picture> Copy() const;

private:
    QImage FImage;
    quint64 FRevision = 0;
};
