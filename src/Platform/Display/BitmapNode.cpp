#include "Platform/Display/BitmapNode.h"

#include "Platform/Display/Look.h"

#include <QPainter>

void BitmapNode::SetPicture(Ref<Picture> picture) {
    if (FPicture == picture) return;
    FPicture = std::move(picture);
    ContentChanged();
}

void BitmapNode::SetSmoothing(bool smoothing) {
    if (FSmoothing == smoothing) return;
    FSmoothing = smoothing;
    ContentChanged();
}

QRectF BitmapNode::ContentBounds() const {
    return FPicture ? QRectF(0, 0, FPicture->Width(), FPicture->Height()) : QRectF();
}

quint64 BitmapNode::ContentLook() const { return FPicture ? MixLooks(FPicture->Revision(), FSmoothing) : 0; }

void BitmapNode::PaintContent(QPainter& painter) const {
    if (!FSmoothing) painter.setRenderHint(QPainter::SmoothPixmapTransform, false);
    painter.drawImage(0, 0, FPicture->Image());
}
