/*
 * Keeps pixels premultiplied, while single colours and byte arrays go in and out unmultiplied.
 * Methods that write a rectangle cut it to the picture first and then go through Change(), which
 * draws a new revision for the picture and for the newest of all; the Painter looks at the latter.
 * The two copying methods find their target area with Landing() and work back from it to the
 * source.
 */
#include "Platform/Display/Picture.h"

#include "Platform/Display/Look.h"
#include "Platform/Display/Pixels.h"

#include <QPainter>
#include <QtEndian>

#include <array>

namespace {
quint64 Newest = 0;

// Where the pixels of `rect` land that both pictures have.
QRect Landing(const QRect& rect, const QImage& from, QPoint to, const QImage& into) {
    // The shift goes by the corner of the uncut rectangle, so what is cut off at the left or top
    // still counts: ten pixels from x 0 sent to -3 land on 0 to 6, and the callers then read from
    // 0 - (-3) + 0 = 3.
    return (rect & from.rect()).translated(to - rect.topLeft()) & into.rect();
}

// Where a side of the stretched picture is cut, given where the source is.
std::array<int, 4> Cuts(const std::array<int, 4>& source, int length) {
    int before = source[1], after = source[3] - source[2];
    // Without room for both ends they share the length in proportion and the middle vanishes: ends
    // of 30 and 10 in a length of 20 become 15 and 5, cut at 0, 15, 15, 20.
    if (before + after > length) {
        before = int(qint64(length) * before / (before + after));
        after = length - before;
    }
    return {0, before, length - after, length};
}
} // namespace

void Picture::Construct(int width, int height, bool transparent, quint32 fill) {
    FImage = QImage(std::max(width, 1), std::max(height, 1), QImage::Format_ARGB32_Premultiplied);
    if (FImage.isNull()) throw Failure(u"A picture of %1 x %2 is too large"_s.arg(width).arg(height));
    // A new QImage has undefined pixels, so even a clear picture must be filled.
    Fill(Rect(), transparent ? fill : fill | 0xFF000000);
}

void Picture::Construct(QImage image) {
    Change() = std::move(image).convertToFormat(QImage::Format_ARGB32_Premultiplied);
}

QImage& Picture::Change() {
    // The number is drawn at the call, not at the write, so ask anew for each change instead of
    // keeping the reference.
    FRevision = Newest = NextLook();
    return FImage;
}

quint64 Picture::NewestRevision() { return Newest; }

quint32 Picture::Pixel(int x, int y) const { return FImage.valid(x, y) ? qUnpremultiply(PixelRow(FImage, y)[x]) : 0; }

void Picture::SetPixel(int x, int y, quint32 argb) {
    if (FImage.valid(x, y)) PixelRow(Change(), y)[x] = qPremultiply(argb);
}

void Picture::Fill(const QRect& rect, quint32 argb) {
    const QRect area = rect & Rect();
    if (area.isEmpty()) return;
    QImage& image = Change();
    for (int y = area.top(); y <= area.bottom(); ++y)
        std::fill_n(PixelRow(image, y) + area.left(), area.width(), qPremultiply(argb));
}

void Picture::CopyRect(const Picture& from, const QRect& rect, QPoint to, bool merge) {
    // Shares the pixels until the first write below detaches FImage, which leaves the old ones to
    // this copy.
    const QImage source = from.FImage; // stays as it is when the picture is copied into itself
    const QRect area = Landing(rect, source, to, FImage);
    if (area.isEmpty()) return;
    const QPoint begin = area.topLeft() - to + rect.topLeft();
    QImage& image = Change();
    if (merge) {
        QPainter(&image).drawImage(area.topLeft(), source, QRect(begin, area.size()));
        return;
    }
    for (int y = 0; y < area.height(); ++y)
        std::copy_n(PixelRow(source, begin.y() + y) + begin.x(), area.width(),
                    PixelRow(image, area.top() + y) + area.left());
}

void Picture::CopyChannel(const Picture& from, const QRect& rect, QPoint to, Channels source, Channels target) {
    const QImage image = from.FImage;
    const QRect area = Landing(rect, image, to, FImage);
    if (area.isEmpty()) return;
    const QPoint begin = area.topLeft() - to + rect.topLeft();
    const quint32 others = ~(0xFFu << (8 * target));
    QImage& into = Change();
    for (int y = 0; y < area.height(); ++y) {
        const QRgb* read = PixelRow(image, begin.y() + y) + begin.x();
        QRgb* write = PixelRow(into, area.top() + y) + area.left();
        for (int x = 0; x < area.width(); ++x) {
            // Channels count bytes from the lowest: Green of 0x80402010 is found 8 bits up, 0x20.
            // The target is unmultiplied too, since a new alpha has to scale its colours again; a
            // pixel of alpha 0 has none left and becomes black when it gets some.
            const quint32 value = qUnpremultiply(read[x]) >> (8 * source) & 0xFF;
            write[x] = qPremultiply((qUnpremultiply(write[x]) & others) | value << (8 * target));
        }
    }
}

void Picture::ClearBelow(int alpha) {
    QImage& image = Change();
    for (int y = 0; y < image.height(); ++y)
        for (QRgb *pixel = PixelRow(image, y), *end = pixel + image.width(); pixel != end; ++pixel)
            if (qAlpha(*pixel) < alpha) *pixel = 0;
}

Ref<Picture> Picture::Copy() const { return Create<Picture>(FImage); }

QByteArray Picture::Pixels() const {
    const QImage plain = FImage.convertToFormat(QImage::Format_ARGB32);
    QByteArray pixels(plain.sizeInBytes(), Qt::Uninitialized);
    // Rows of 32-bit pixels have no padding, so all go as one run: 0xFF102030 becomes the bytes FF
    // 10 20 30.
    qToBigEndian<quint32>(plain.constBits(), pixels.size() / 4, pixels.data());
    return pixels;
}

void Picture::SetPixels(const QByteArray& pixels) {
    QImage plain(FImage.size(), QImage::Format_ARGB32);
    // Checked before the picture is touched, so too short an array leaves it as it was; surplus
    // bytes are ignored.
    if (pixels.size() < plain.sizeInBytes()) throw EndOfData();
    qFromBigEndian<quint32>(pixels.constData(), plain.sizeInBytes() / 4, plain.bits());
    Change() = std::move(plain).convertToFormat(QImage::Format_ARGB32_Premultiplied);
}

QImage StretchNinePieces(const QImage& source, const QRect& grid, QSize size) {
    size = size.expandedTo({1, 1});
    const QRect centre = grid & source.rect();
    if (centre.isEmpty()) return source.scaled(size, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);

    const std::array fromX{0, centre.left(), centre.right() + 1, source.width()};
    const std::array fromY{0, centre.top(), centre.bottom() + 1, source.height()};
    const std::array toX = Cuts(fromX, size.width()), toY = Cuts(fromY, size.height());
    QImage result(size, QImage::Format_ARGB32_Premultiplied);
    result.fill(Qt::transparent);
    QPainter painter(&result);
    painter.setRenderHint(QPainter::SmoothPixmapTransform);
    for (int y = 0; y < 3; ++y)
        for (int x = 0; x < 3; ++x) {
            const QRect from(QPoint(fromX[x], fromY[y]), QPoint(fromX[x + 1] - 1, fromY[y + 1] - 1));
            const QRect to(QPoint(toX[x], toY[y]), QPoint(toX[x + 1] - 1, toY[y + 1] - 1));
            // The corners are inclusive, hence the - 1 above, and a piece without width or height
            // comes out empty.
            if (!from.isEmpty() && !to.isEmpty()) painter.drawImage(to, source, from);
        }
    return result;
}
