#pragma once

#include "Platform/Display/ModuleFile.h"
#include "Platform/Display/Node.h"

#include <QImage>

// A drawing, shared by all nodes that show it. It is rasterised once for each size that it shows at.
class VectorPicture : public Object {
public:
    void Construct(const PartDrawing& drawing) { FDrawing = drawing; }

    QRectF Box() const { return {FDrawing.X, FDrawing.Y, FDrawing.Width, FDrawing.Height}; }

    struct Raster {
        double ScaleX = 0, ScaleY = 0;
        QPoint Corner; // of the picture, from the drawing's origin
        QImage Image;
    };
    const Raster& At(double scaleX, double scaleY);

private:
    Raster Draw(double scaleX, double scaleY) const;

    PartDrawing FDrawing; // its own: nodes may outlive the module
    std::vector<Raster> FRasters;
};

// Shows a drawing.
class VectorNode : public DisplayNode {
public:
    void Construct(Ref<VectorPicture> picture) { FPicture = std::move(picture); }

    QRectF ContentBounds() const override { return FPicture->Box(); }
    bool PartOfParent() const override { return true; }
    bool ContentContains(QPointF own) const override;
    void PaintContent(QPainter& painter) const override;

private:
    double SizeShown(double a, double b) const;

    Ref<VectorPicture> FPicture;
};
