/*
 * Records figures as a list of shapes, each a path with either a brush or a pen, to be painted or
 * tested for hits later. The calls that set a style add no shape; Draw opens one with the first
 * figure, and further figures join its path until the style changes. Drawing and clearing take a
 * new revision, by which others notice that painted copies are out of date.
 */
#include "Platform/Display/Drawing.h"

#include "Platform/Display/Look.h"

#include <QPainter>

namespace {
QColor WithAlpha(QColor color, double alpha) {
    color.setAlphaF(float(std::clamp(alpha, 0.0, 1.0)));
    return color;
}
} // namespace

void Drawing::Clear() {
    *this = Drawing();
    // A fresh revision, so that the emptied drawing isn't taken for an earlier state.
    FRevision = NextLook();
}

void Drawing::BeginFill(QColor color, double alpha) {
    EndFill();
    FFill = QBrush(WithAlpha(color, alpha));
}

void Drawing::BeginGradientFill(QColor top, QColor bottom, double topY, double bottomY, double topAlpha,
                                double bottomAlpha) {
    EndFill();
    QLinearGradient gradient(0, topY, 0, bottomY);
    gradient.setColorAt(0, WithAlpha(top, topAlpha));
    gradient.setColorAt(1, WithAlpha(bottom, bottomAlpha));
    FFill = QBrush(gradient);
}

void Drawing::EndFill() {
    FFill.reset();
    FOpenFill = FOpenLine = -1; // what comes next lies above
}

void Drawing::LineStyle(double width, QColor color, double alpha) {
    FLine.reset();
    FOpenLine = -1;
    // A negative width means no line. Zero is still a line, which Qt draws one pixel wide at any
    // scale.
    if (width >= 0) FLine = QPen(WithAlpha(color, alpha), width, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin);
}

// Adds to the fill and to the line that are open, each of which starts with the first thing drawn.
template <class F> void Drawing::Draw(F&& add) {
    // The fill is opened first and so lies beneath its line. With both set, a first rectangle
    // makes shapes 0 and 1, and a second one joins both paths. Indexes are kept because adding a
    // shape may move the others in memory.
    if (FFill && FOpenFill < 0) {
        FOpenFill = int(FShapes.size());
        FShapes.push_back({{}, FFill, {}});
    }
    if (FLine && FOpenLine < 0) {
        FOpenLine = int(FShapes.size());
        FShapes.push_back({{}, {}, *FLine});
    }
    for (const int open : {FOpenFill, FOpenLine})
        if (open >= 0) add(FShapes[open].Path);
    FRevision = NextLook();
}

void Drawing::MoveTo(double x, double y) {
    FPlace = {x, y};
    // Only noted; the paths hear of it with the next line or curve.
    FMoved = true;
}

void Drawing::LineTo(double x, double y) {
    Draw([&](QPainterPath& path) {
        // A path opened by a change of style is empty and has to be led to the current place, or
        // Qt would start it at (0, 0).
        if (FMoved || path.isEmpty()) path.moveTo(FPlace);
        path.lineTo(x, y);
    });
    FPlace = {x, y};
    FMoved = false;
}

void Drawing::CurveTo(double controlX, double controlY, double x, double y) {
    Draw([&](QPainterPath& path) {
        if (FMoved || path.isEmpty()) path.moveTo(FPlace);
        path.quadTo(controlX, controlY, x, y);
    });
    FPlace = {x, y};
    FMoved = false;
}

void Drawing::DrawRect(double x, double y, double width, double height) {
    Draw([&](QPainterPath& path) { path.addRect(x, y, width, height); });
    // The figure has moved the path's own position, so the next line must set out from FPlace
    // again.
    FMoved = true;
}

void Drawing::DrawRoundRect(double x, double y, double width, double height, double diameterX, double diameterY) {
    // A negative second diameter takes over the first: 20 and -1 give a radius of 10 both ways.
    const double radiusY = (diameterY < 0 ? diameterX : diameterY) / 2;
    Draw([&](QPainterPath& path) { path.addRoundedRect({x, y, width, height}, diameterX / 2, radiusY); });
    FMoved = true;
}

void Drawing::DrawCircle(double x, double y, double radius) {
    Draw([&](QPainterPath& path) { path.addEllipse(QPointF(x, y), radius, radius); });
    FMoved = true;
}

void Drawing::DrawPolygon(const QList<QPointF>& points) {
    if (points.isEmpty()) return;
    Draw([&](QPainterPath& path) {
        path.addPolygon(points);
        path.closeSubpath();
    });
    FMoved = true;
}

QRectF Drawing::Bounds() const {
    QRectF bounds;
    for (const Shape& shape : FShapes) {
        const double edge = shape.Edge();
        bounds |= shape.Path.boundingRect().adjusted(-edge, -edge, edge, edge);
    }
    return bounds;
}

bool Drawing::Contains(QPointF point) const {
    return std::any_of(FShapes.begin(), FShapes.end(), [&](const Shape& shape) {
        if (shape.Fill) return shape.Path.contains(point);
        const double edge = shape.Edge();
        // A quick look at the rectangle of the control points, which encloses every curve, spares
        // most points the costly outline.
        if (!shape.Path.controlPointRect().adjusted(-edge, -edge, edge, edge).contains(point)) return false;
        QPainterPathStroker stroker(shape.Line);
        stroker.setWidth(2 * edge);
        return stroker.createStroke(shape.Path).contains(point);
    });
}

// Lines don't count, only fills, joined into one outline.
QPainterPath Drawing::MaskPath() const {
    QPainterPath all;
    for (const Shape& shape : FShapes)
        if (shape.Fill) all = all.isEmpty() ? shape.Path : all.united(shape.Path);
    return all;
}

void Drawing::Paint(QPainter& painter) const {
    for (const Shape& shape : FShapes) {
        // A fully transparent fill isn't painted, yet Contains and MaskPath still count it, so it
        // can serve as an unseen surface for hits.
        if (shape.Fill && shape.Fill->style() == Qt::SolidPattern && shape.Fill->color().alpha() == 0) continue;
        painter.setPen(shape.Fill ? QPen(Qt::NoPen) : shape.Line);
        painter.setBrush(shape.Fill.value_or(QBrush(Qt::NoBrush)));
        painter.drawPath(shape.Path);
    }
}
