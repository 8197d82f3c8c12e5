#include "Platform/Display/Painter.h"

#include "Platform/Display/SimpleButton.h"

bool Painter::IsStale() const { return FStage.Revision() > FPainted; }

void Painter::Paint(QPainter& painter, const QTransform& matrix) {
    FPainted = DisplayNode::NextRevision() - 1;
    painter.setTransform(matrix);
    painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform, FStage.Quality() != Stage::Low);
    PaintNode(painter, FStage);
}

void Painter::PaintNode(QPainter& painter, const DisplayNode& node) {
    if (!node.Shows() || node.Alpha() <= 0) return;
    painter.save();
    painter.setTransform(node.Matrix(), true);
    painter.setOpacity(painter.opacity() * node.Alpha());
    if (!node.ScrollRect().isEmpty()) painter.setClipRect(node.ScrollRect(), Qt::IntersectClip);
    node.PaintContent(painter);
    if (const auto* container = dynamic_cast<const DisplayContainer*>(&node)) {
        for (const auto& child : container->Children()) PaintNode(painter, *child);
    } else if (const auto* button = dynamic_cast<const SimpleButton*>(&node)) {
        if (button->ShownNode()) PaintNode(painter, *button->ShownNode());
    }
    painter.restore();
}

QImage DrawToImage(DisplayNode* node, QSize size, const QTransform& matrix, QColor background) {
    QImage image(size, QImage::Format_ARGB32_Premultiplied);
    image.fill(background);
    QPainter painter(&image);
    painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
    painter.setTransform(node->Matrix().inverted() * matrix);
    Painter::PaintNode(painter, *node);
    return image;
}

QImage Stage::Snapshot(double scale) {
    QImage image((QSizeF(NominalWidth, NominalHeight) * scale).toSize(), QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::black);
    QPainter painter(&image);
    GetPainter().Paint(painter, QTransform::fromScale(scale, scale));
    return image;
}
