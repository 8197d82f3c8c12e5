#pragma once

#include "Platform/Object.h"

#include <QImage>

// A picture in memory, shared by reference and compared by identity. Colours are 0xAARRGGBB; inside they are
// premultiplied, so a pixel of alpha 0 has no colour. Whatever lies outside the picture is left out.
class Picture : public Object {
public:
    enum Channels { Blue, Green, Red, Alpha };

    void Construct(int width, int height, bool transparent = true, quint32 fill = 0);
    void Construct(QImage image);

    int Width() const { return FImage.width(); }
    int Height() const { return FImage.height(); }
    QRect Rect() const { return FImage.rect(); }
    const QImage& Image() const { return FImage; }
    QImage& Change(); // for painting into it; caches notice
    // Grows with each change, and stands for the pixels themselves (Look.h).
    quint64 Revision() const { return FRevision; }
    static quint64 NewestRevision(); // of all pictures

    quint32 Pixel(int x, int y) const; // outside: 0
    void SetPixel(int x, int y, quint32 argb);
    void Fill(const QRect& rect, quint32 argb);
    // Copies a rectangle of a picture, which may be this one: in place of what is there, or merged over it.
    void CopyRect(const Picture& from, const QRect& rect, QPoint to, bool merge = false);
    void CopyChannel(const Picture& from, const QRect& rect, QPoint to, Channels source, Channels target);
    void ClearBelow(int alpha); // pixels of less alpha become 0
    Ref<Picture> Copy() const;

    // All pixels, row by row from the top, big-endian.
    QByteArray Pixels() const;
    void SetPixels(const QByteArray& pixels); // as many as the picture has, or more

private:
    QImage FImage;
    quint64 FRevision = 0;
};

// Stretches a picture in nine pieces: what lies outside the grid keeps its size, and its edges stretch along
// themselves. Corners shrink when they have no room; a picture that the grid misses is stretched as a whole.
QImage StretchNinePieces(const QImage& source, const QRect& grid, QSize size);
