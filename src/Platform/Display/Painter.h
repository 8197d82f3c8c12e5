#pragma once

#include "Platform/Display/Stage.h"

#include <QRegion>

// Keeps the picture of the stage, and paints again only what has changed.
class Painter {
public:
    explicit Painter(Stage& stage) : FStage(stage) {}

    // Brings the picture up to date at this size, the stage placed by the matrix. Gives what is new.
    QRegion Update(QSize size, const QTransform& matrix);
    const QImage& Image() const { return FImage; }

    // A node with all that belongs to it (alpha, filters, mask, children), in its parent's coordinates.
    static void PaintNode(QPainter& painter, const DisplayNode& node);

private:
    Stage& FStage;
    QImage FImage;
    QTransform FMatrix;
    quint64 FPainted = 0;
};
