/*
 * Lays pictures out in rows from left to right, each under its name, on a sheet that grows to fit
 * them. A first pass finds the places and the size, a second one paints, since the image can't be
 * made before its size is known.
 */
#include "content/Sheet.h"

#include "Platform/Text.h"

#include <QPainter>

QImage Sheet(const QList<Shown>& all, int width) {
    const int gap = 16, line = 18;
    QFont font(u"DejaVu Sans"_s);
    font.setPixelSize(12);
    const QFontMetrics metrics(font);
    QList<QRect> places;
    QPoint at(gap, gap);
    int bottom = 0;
    for (const Shown& shown : all) {
        const QSize size(std::max(shown.Image.width(), metrics.horizontalAdvance(shown.Name)),
                         shown.Image.height() + line);
        if (at.x() > gap && at.x() + size.width() + gap > width) at = {gap, bottom + gap};
        places += QRect(at, size);
        width = std::max(width, at.x() + size.width() + gap);
        // A QRect's bottom is its last row of pixels: a 50 high picture at 16 takes 68 with its
        // name, ends at 83, and the next row starts at 99.
        bottom = std::max(bottom, places.last().bottom());
        at.rx() += size.width() + gap;
    }
    QImage sheet(width, bottom + gap, QImage::Format_ARGB32_Premultiplied);
    QPainter painter(&sheet);
    QLinearGradient ground(0, 0, 0, sheet.height());
    ground.setStops({{0, QColor(0x5f, 0x86, 0x8f)}, {1, QColor(0x32, 0x4d, 0x45)}});
    painter.fillRect(sheet.rect(), ground);
    painter.setFont(font);
    painter.setPen(Qt::white);
    for (int i = 0; i < all.size(); ++i) {
        painter.drawText(places[i].left(), places[i].top() + metrics.ascent(), all[i].Name);
        painter.drawImage(places[i].left(), places[i].top() + line, all[i].Image);
    }
    return sheet;
}
