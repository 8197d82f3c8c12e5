/*
 * Turns a display tree into a picture by having a Composer list its pieces and then painting them.
 * Painter::Update first weighs revisions, size, matrix and clip against its last run and gives up
 * early when all are as before; otherwise its Surface repaints what differs. Snapshot goes the
 * same way with a painter of its own, while DrawToImage keeps nothing between calls.
 */
#include "Platform/Display/Painter.h"

#include "Platform/Display/Composer.h"
#include "Platform/Display/Picture.h"

#include <QPainter>

#include <cmath>

std::vector<QRect> Painter::Update(QSize size, const QTransform& matrix) {
    QRect clip({}, size);
    if (FStage.Display() == Stage::Normal) // in a full screen the game may fill what lies around the stage
        clip &= matrix.mapRect(QRectF(0, 0, Stage::NominalWidth, Stage::NominalHeight)).toRect();
    const bool changed = FStage.Revision() > FPainted || Picture::NewestRevision() > FPictures;
    if (!changed && FSize == size && FMatrix == matrix && FClip == clip) return {};
    FPainted = DisplayNode::NextRevision() - 1;
    FPictures = Picture::NewestRevision();
    if (FSize != size) PaintCache::All().FitTo(size);
    FSize = size;
    FMatrix = matrix;
    FClip = clip;
    Composer composer(matrix.m11(), FStage.Quality() != Stage::Low);
    composer.AddTree(FStage, matrix, clip);
    return FSurface.Show(composer.Take(), QRect({}, size));
}

QImage Stage::Snapshot(double scale) {
    Painter painter(*this);
    painter.Update((QSizeF(NominalWidth, NominalHeight) * scale).toSize(), QTransform::fromScale(scale, scale));
    return painter.Image();
}

QImage DrawToImage(DisplayNode* node, QSize size, const QTransform& matrix, QColor background) {
    // The root of the determinant is a mean scale that survives turning: scaling by 2 and 8 gives
    // 4, and a quarter turn still gives 1, where m11 would be 0.
    Composer composer(std::sqrt(std::abs(matrix.determinant())), true);
    composer.AddAlone(*node, matrix, QRect({}, size));
    DisplayNode::NextRevision(); // what changes from here on looks different
    QImage image(size, QImage::Format_ARGB32_Premultiplied);
    image.fill(background);
    QPainter painter(&image);
    PaintPieces(painter, composer.Take(), image.rect());
    painter.end();
    return image;
}
