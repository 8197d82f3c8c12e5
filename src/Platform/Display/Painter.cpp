#include "Platform/Display/Painter.h"

#include "Platform/Display/SimpleButton.h"

#include <QPainter>

QRegion Painter::Update(QSize size, const QTransform& matrix) {
    if (FImage.size() == size && FMatrix == matrix && FStage.Revision() <= FPainted) return {};
    FPainted = DisplayNode::NextRevision() - 1;
    FMatrix = matrix;
    if (FImage.size() != size) FImage = QImage(size, QImage::Format_RGB32);
    FImage.fill(Qt::black);
    QPainter painter(&FImage);
    painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform, FStage.Quality() != Stage::Low);
    painter.setClipRect(matrix.mapRect(QRect(0, 0, Stage::NominalWidth, Stage::NominalHeight)));
    painter.setTransform(matrix);
    PaintNode(painter, FStage);
    return QRect({}, size);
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
    Painter painter(*this);
    painter.Update((QSizeF(NominalWidth, NominalHeight) * scale).toSize(), QTransform::fromScale(scale, scale));
    return painter.Image();
}
