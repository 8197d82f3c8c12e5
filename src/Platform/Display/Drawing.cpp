#include "Platform/Display/Drawing.h"

#include <QPainter>

namespace {
QColor WithAlpha(QColor color, double alpha) {
    color.setAlphaF(float(std::clamp(alpha, 0.0, 1.0)));
    return color;
}
} // namespace

void Drawing::Clear() { *this = Drawing(); }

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
    FOpen = false;
}

void Drawing::LineStyle(double width, QColor color, double alpha) {
    FOpen = false;
    FLine.reset();
    if (width >= 0) FLine = QPen(WithAlpha(color, alpha), width, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin);
}

QPainterPath& Drawing::Path() {
    if (!FOpen) {
        FShapes.push_back({QPainterPath(FPen), FFill, FLine});
        FShapes.back().Path.setFillRule(Qt::OddEvenFill);
        FOpen = true;
    }
    return FShapes.back().Path;
}

void Drawing::MoveTo(double x, double y) {
    FPen = {x, y};
    if (FOpen) Path().moveTo(FPen);
}

void Drawing::LineTo(double x, double y) {
    Path().lineTo(x, y);
    FPen = {x, y};
}

void Drawing::CurveTo(double controlX, double controlY, double x, double y) {
    Path().quadTo(controlX, controlY, x, y);
    FPen = {x, y};
}

void Drawing::DrawRect(double x, double y, double width, double height) { Path().addRect(x, y, width, height); }

void Drawing::DrawRoundRect(double x, double y, double width, double height, double diameterX, double diameterY) {
    Path().addRoundedRect({x, y, width, height}, diameterX / 2, (diameterY < 0 ? diameterX : diameterY) / 2);
}

void Drawing::DrawCircle(double x, double y, double radius) { Path().addEllipse(QPointF(x, y), radius, radius); }

void Drawing::DrawPolygon(const QList<QPointF>& points) {
    if (points.isEmpty()) return;
    Path().addPolygon(QPolygonF(points));
    Path().closeSubpath();
}

QRectF Drawing::Bounds() const {
    QRectF bounds;
    for (const Shape& shape : FShapes) {
        const double edge = shape.Line ? shape.Line->widthF() / 2 : 0;
        bounds |= shape.Path.boundingRect().adjusted(-edge, -edge, edge, edge);
    }
    return bounds;
}

bool Drawing::Contains(QPointF point) const {
    for (const Shape& shape : FShapes) {
        if (shape.Fill && shape.Path.contains(point)) return true;
        if (!shape.Line || !shape.Path.boundingRect().adjusted(-9, -9, 9, 9).contains(point)) continue;
        QPainterPathStroker stroker(*shape.Line);
        if (stroker.createStroke(shape.Path).contains(point)) return true;
    }
    return false;
}

QPainterPath Drawing::MaskPath() const {
    QPainterPath all;
    all.setFillRule(Qt::WindingFill);
    for (const Shape& shape : FShapes)
        if (shape.Fill) all = all.isEmpty() ? shape.Path : all.united(shape.Path);
    return all;
}

void Drawing::Paint(QPainter& painter) const {
    for (const Shape& shape : FShapes) {
        painter.setBrush(shape.Fill ? *shape.Fill : QBrush(Qt::NoBrush));
        painter.setPen(shape.Line ? *shape.Line : QPen(Qt::NoPen));
        painter.drawPath(shape.Path);
    }
}
