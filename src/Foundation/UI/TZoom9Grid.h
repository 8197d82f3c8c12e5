#pragma once

#include "Platform/Display/Picture.h"

// Stretches a picture to any size. What lies outside the grid keeps its size.
class TZoom9Grid {
public:
    explicit TZoom9Grid(Ref<Picture> source);
    void SetSource(Ref<Picture> source);
    void SetGridRect(const QRect& grid);
    void SetWidth(qint32 width) { SetSize({width, FSize.height()}); }
    void SetHeight(qint32 height) { SetSize({FSize.width(), height}); }

    // The same picture until something changes.
    const Ref<Picture>& ImageData();

private:
    void SetSize(QSize size);

    Ref<Picture> FSource, FImageData;
    QRect FGridRect;
    QSize FSize;
};
