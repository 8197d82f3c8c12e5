#pragma once

#include "Platform/Display/Look.h"
#include "Platform/Display/ModuleFile.h"
#include "Platform/Display/Node.h"

#include <QImage>

#include <optional>

// A drawing, shared by all nodes that show it.
class VectorPicture : public Object {
public:
    void Construct(const PartDrawing& drawing) { FDrawing = drawing; }

    QRectF Box() const { return {FDrawing.X, FDrawing.Y, FDrawing.Width, FDrawing.Height}; }
    quint64 Look() const { return FLook; }
    void Paint(QPainter& painter) const;
    const QImage& Image(); // at its own size
    bool Covers(QPointF point);
    bool FillsItsBox(); // with whatever colours

private:
    PartDrawing FDrawing; // its own: nodes may outlive the module
    QImage FImage;
    std::optional<bool> FFillsItsBox;
    quint64 FLook = NextLook();
};

// Shows a drawing.
class VectorNode : public DisplayNode {
public:
    void Construct(Ref<VectorPicture> picture) { FPicture = std::move(picture); }

    bool FillsItsBox() const { return FPicture->FillsItsBox(); }

    QRectF ContentBounds() const override { return FPicture->Box(); }
    bool PartOfParent() const override { return true; }
    bool ContentContains(QPointF own) const override { return FPicture->Covers(own); }
    void PaintContent(QPainter& painter) const override { FPicture->Paint(painter); }
    quint64 ContentLook() const override { return FPicture->Look(); }

private:
    Ref<VectorPicture> FPicture;
};
