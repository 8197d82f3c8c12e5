#pragma once

#include "Platform/Display/Stage.h"

#include <QPainter>

// Paints the display tree.
class Painter {
public:
    explicit Painter(Stage& stage) : FStage(stage) {}

    // Whether anything has changed since the last painting.
    bool IsStale() const;
    void Paint(QPainter& painter, const QTransform& matrix);
    // A node with all that belongs to it (alpha, filters, mask, children), in its parent's coordinates.
    static void PaintNode(QPainter& painter, const DisplayNode& node);

private:
    Stage& FStage;
    quint64 FPainted = 0;
};
