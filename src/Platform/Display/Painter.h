#pragma once

#include "Platform/Display/Stage.h"
#include "Platform/Display/Surface.h"

// Keeps the picture of the stage, and paints anew only where something has changed.
class Painter {
public:
    explicit Painter(const Stage& stage) : FStage(stage) {}

    // Brings the picture up to date at this size, the stage placed by the matrix. Gives where it has changed.
    std::vector<QRect> Update(QSize size, const QTransform& matrix);
    const QImage& Image() const { return FSurface.Image(); }

private:
    const Stage& FStage;
    Surface FSurface{QImage::Format_RGB32};
    QSize FSize;
    QTransform FMatrix;
    QRect FClip;
    quint64 FPainted = 0, FPictures = 0; // the newest revisions in the picture
};
