/*
 * Stretches a picture on demand: the setters only drop the finished one, and ImageData builds it
 * at the next call, so several changes in a row cost one stretch.
 */
#include "Foundation/UI/TZoom9Grid.h"

// The source must not be null, since its size is the first target size.
TZoom9Grid::TZoom9Grid(Ref<Picture> source) : FSource(std::move(source)), FSize(FSource->Rect().size()) {}

void TZoom9Grid::SetSource(Ref<Picture> source) {
    FSource = std::move(source);
    FImageData = nullptr;
}

void TZoom9Grid::SetGridRect(const QRect& grid) {
    FGridRect = grid;
    FImageData = nullptr;
}

void TZoom9Grid::SetSize(QSize size) {
    // The exchange stores the new size and hands back the old one; an equal size keeps the
    // finished picture.
    if (std::exchange(FSize, size) != size) FImageData = nullptr;
}

const Ref<Picture>& TZoom9Grid::ImageData() {
    if (!FImageData) FImageData = Create<Picture>(StretchNinePieces(FSource->Image(), FGridRect, FSize));
    return FImageData;
}
