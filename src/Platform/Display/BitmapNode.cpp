/*
 * Hands a shared picture to the painter at its own size, and takes its revision as the look by
 * which painted results are found again.
 */
#include "Platform/Display/BitmapNode.h"

#include <QPainter>

void BitmapNode::SetPicture(Ref<Picture> picture) {
    if (FPicture == picture) return;
    FPicture = std::move(picture);
    ContentChanged();
}

QRectF BitmapNode::ContentBounds() const {
    return FPicture ? QRectF(0, 0, FPicture->Width(), FPicture->Height()) : QRectF();
}

quint64 BitmapNode::ContentLook() const { return FPicture ? FPicture->Revision() : 0; }

void BitmapNode::PaintContent(QPainter& painter) const { painter.drawImage(0, 0, FPicture->Image()); }
