#pragma once

#include <QImage>
#include <QRect>

#include <vector>

class QPainter;

// A picture at its place among others. It belongs to somebody else, who keeps it until all is painted.
struct Piece {
    const QImage* Image;
    QPoint Origin; // of the picture
    QRect Area;    // what shows of it
    double Opacity;
    quint64 Look; // of the picture
};
using Pieces = std::vector<Piece>; // bottom first

// What two rectangles share, both with something in them. Quicker than Qt's way, which takes any.
inline QRect Common(const QRect& a, const QRect& b) {
    return {QPoint(std::max(a.left(), b.left()), std::max(a.top(), b.top())),
            QPoint(std::min(a.right(), b.right()), std::min(a.bottom(), b.bottom()))};
}

// Paints what lies in an area.
void PaintPieces(QPainter& painter, const Pieces& pieces, const QRect& area);

// A picture made of pieces, which paints anew only where they differ from those of the last time.
class Surface {
public:
    explicit Surface(QImage::Format format = QImage::Format_ARGB32_Premultiplied) : FFormat(format) {}

    // Gives where it has changed.
    std::vector<QRect> Show(Pieces pieces, const QRect& area);
    const QImage& Image() const { return FImage; }

private:
    static constexpr int Tile = 16; // what changes is rounded to tiles, and so comes in few rectangles

    void Compare(const Pieces& pieces);
    void Mark(const Piece& piece);
    std::vector<QRect> TakeMarked();
    void Paint(const std::vector<QRect>& where);

    QImage::Format FFormat;
    QImage FImage;
    QRect FArea;
    Pieces FPieces; // of the last time: their images may be gone
    std::vector<char> FMarked;
    int FColumns = 0, FRows = 0;
};
