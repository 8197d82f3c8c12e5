#pragma once

#include "Platform/Display/Look.h"

#include <QImage>
#include <QRect>

#include <vector>

// A picture at its place among others. It belongs to somebody else, who keeps it until all is painted.
struct Piece {
    const QImage* Image;
    QPoint Origin; // of the picture
    QRect Area;    // what shows of it
    double Opacity;
    quint64 Look; // of the picture
};
using Pieces = std::vector<Piece>; // bottom first

// A picture made of pieces, which paints anew only where they differ from those of the last time: it remembers for each
// of its tiles what lay there.
class Surface {
public:
    explicit Surface(QImage::Format format = QImage::Format_ARGB32_Premultiplied) : FFormat(format) {}

    // Gives where it has changed.
    std::vector<QRect> Show(const Pieces& pieces, const QRect& area);
    const QImage& Image() const { return FImage; }

private:
    static constexpr int Tile = 32;

    std::vector<QRect> Changes(const std::vector<quint64>& tiles) const;
    void Paint(const Pieces& pieces, const std::vector<QRect>& where);

    QImage::Format FFormat;
    QImage FImage;
    QRect FArea;
    std::vector<quint64> FTiles;
    int FColumns = 0, FRows = 0;
};
