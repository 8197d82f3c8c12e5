#pragma once

#include "Platform/Display/Node.h"
#include "Platform/Display/Picture.h"

// Shows one shared picture, or none.
class BitmapNode : public DisplayNode {
public:
    void Construct(Ref<Picture> picture = nullptr) { SetPicture(std::move(picture)); }

    const Ref<Picture>& GetPicture() const { return FPicture; }
    void SetPicture(Ref<Picture> picture); // compared by identity: the same one again costs nothing

    QRectF ContentBounds() const override;
    void PaintContent(QPainter& painter) const override;
    quint64 ContentLook() const override;
    const QImage* ContentPicture() const override { return FPicture ? &FPicture->Image() : nullptr; }
    bool PartOfParent() const override { return true; }

private:
    Ref<Picture> FPicture;
};
