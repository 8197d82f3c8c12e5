#pragma once

#include <QBrush>
#include <QPainterPath>
#include <QPen>

#include <optional>
#include <vector>

class QPainter;

// A recorded drawing: filled and outlined shapes. A fill at alpha 0 paints nothing, but still catches the pointer and
// clips as a mask. What overlaps within one fill is left open.
class Drawing {
public:
    void Clear();
    void BeginFill(QColor color, double alpha = 1);
    void BeginGradientFill(QColor top, QColor bottom, double topY, double bottomY, double topAlpha = 1,
                           double bottomAlpha = 1);
    void EndFill();
    void LineStyle(double width, QColor color = Qt::black, double alpha = 1); // a negative width: no line
    void MoveTo(double x, double y);
    void LineTo(double x, double y);
    void CurveTo(double controlX, double controlY, double x, double y);
    void DrawRect(double x, double y, double width, double height);
    void DrawRoundRect(double x, double y, double width, double height, double diameterX, double diameterY = -1);
    void DrawCircle(double x, double y, double radius);
    void DrawPolygon(const QList<QPointF>& points);

    bool IsEmpty() const { return FShapes.empty(); }
    quint64 Revision() const { return FRevision; } // grows with each change, and stands for the shapes (Look.h)
    QRectF Bounds() const;                         // lines included
    bool Contains(QPointF point) const;
    QPainterPath MaskPath() const; // all fills
    void Paint(QPainter& painter) const;

private:
    struct Shape { // a fill or a line
        QPainterPath Path;
        std::optional<QBrush> Fill;
        QPen Line;
        double Edge() const { return Fill ? 0 : std::max(Line.widthF(), 1.0) / 2; }
    };
    template <class F> void Draw(F&& add);

    std::vector<Shape> FShapes;
    std::optional<QBrush> FFill;
    std::optional<QPen> FLine;
    int FOpenFill = -1, FOpenLine = -1; // the shapes that still grow
    QPointF FPlace;
    bool FMoved = false;
    quint64 FRevision = 0;
};
