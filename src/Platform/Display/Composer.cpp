/*
 * Turns a tree of nodes into a list of pieces, bottom first, each with an image, a place, a
 * visible area and an opacity. Add settles a node's matrix and alpha, AddNode narrows the clip and
 * gathers the node's content and then its children, and Merge makes one picture of them where an
 * effect needs it. Images are found in the shared cache by their look, a number mixed from the
 * content and the way it is painted. Under AddTree, the first missing vector drawing starts a
 * second walk that collects the others, so that threads can draw them together.
 */
#include "Platform/Display/Composer.h"

#include "Platform/Display/Look.h"
#include "Platform/Display/Mask.h"
#include "Platform/Display/Pixels.h"
#include "Platform/Display/VectorNode.h"
#include "Platform/Threads.h"

#include <QPainter>

#include <atomic>
#include <bit>
#include <cmath>

namespace {
constexpr qint64 MostPixels = 2048 * 2048; // of one content; of a larger one only what shows is painted

// In small steps, so that the same scale or turn is found again.
double Step(double factor) { return std::round(factor * 16384) / 16384; }

// A mere shift leaves the pixels alike, so it keeps the look; only the four factors of a scale or
// turn are mixed in.
quint64 LookAt(quint64 look, const QTransform& turn) {
    if (turn.type() <= QTransform::TxTranslate) return look;
    return MixLooks(look, std::bit_cast<quint64>(turn.m11()), std::bit_cast<quint64>(turn.m12()),
                    std::bit_cast<quint64>(turn.m21()), std::bit_cast<quint64>(turn.m22()));
}

quint64 LookOf(const QRect& rect) {
    return MixLooks(std::bit_cast<quint64>(rect.topLeft()), std::bit_cast<quint64>(rect.bottomRight()));
}

// Held within a million pixels either way, so that rounding a huge offset can't overflow an int.
QPoint OriginOf(const QTransform& matrix) {
    constexpr double far = 1e6;
    return {qRound(std::clamp(matrix.dx(), -far, far)), qRound(std::clamp(matrix.dy(), -far, far))};
}
qint64 PixelsOf(const QRect& rect) { return qint64(rect.width()) * rect.height(); }

// Reads 32-bit pixels. In the premultiplied format that Draw uses, a fully transparent pixel is
// zero as a whole.
bool IsBlank(const QImage& image) {
    const auto* pixels = reinterpret_cast<const quint32*>(image.constBits());
    return std::all_of(pixels, pixels + image.sizeInBytes() / 4, [](quint32 pixel) { return pixel == 0; });
}

QImage Scaled(const QImage& image, QSize size, bool smooth) {
    constexpr int far = 4;
    if (!smooth || size.width() < far * image.width() || size.height() < far * image.height())
        return image.scaled(size, Qt::IgnoreAspectRatio, smooth ? Qt::SmoothTransformation : Qt::FastTransformation);
    // The preview of a town. Painting it is quicker, and at half the size nobody sees the difference.
    QImage half((size + QSize(1, 1)) / 2, QImage::Format_ARGB32_Premultiplied);
    // A new QImage holds whatever was in memory, and the painter blends over it.
    half.fill(Qt::transparent);
    QPainter painter(&half);
    painter.setRenderHint(QPainter::SmoothPixmapTransform);
    painter.drawImage(half.rect(), image);
    painter.end();
    QImage scaled(size, half.format());
    // Each pixel of the half fills two by two. The one added before halving covers odd sizes: for
    // a width of 401 the half is 201 wide, and column 400 reads column 200.
    for (int y = 0; y < size.height(); ++y) {
        const auto* from = PixelRow(half, y / 2);
        auto* to = PixelRow(scaled, y);
        for (int x = 0; x < size.width(); ++x) to[x] = from[x / 2];
    }
    return scaled;
}

// Without the empty edges, which a figure has on all sides. Without an image if nothing else is there.
PlacedImage Trimmed(const QImage& image) {
    if (!image.hasAlphaChannel() || image.depth() != 32) return {image, {}};
    int left = image.width(), right = -1, top = -1, bottom = -1;
    for (int y = 0; y < image.height(); ++y) {
        const auto* line = PixelRow(image, y);
        const int first = int(std::find_if(line, line + image.width(), [](quint32 pixel) { return pixel; }) - line);
        // Past this line the row has a pixel that isn't empty, so the search from the right ends
        // before it leaves the row.
        if (first == image.width()) continue;
        int last = image.width() - 1;
        while (line[last] == 0) --last;
        if (top < 0) top = y;
        bottom = y;
        left = std::min(left, first);
        right = std::max(right, last);
    }
    if (top < 0) return {};
    const QRect filled(QPoint(left, top), QPoint(right, bottom));
    // The origin says how far the cut moved the corner: with 3 empty columns on the left and 2
    // empty rows on top it is (3, 2), and callers add it to the place.
    return {filled == image.rect() ? image : image.copy(filled), filled.topLeft()};
}
} // namespace

void Composer::AddTree(const DisplayNode& root, const QTransform& parent, const QRect& clip) {
    // Kept for DrawMissing, which repeats this walk. It refers to the arguments, so it must be
    // gone before this returns.
    FLook = [&] { Add(root, parent, clip); };
    Add(root, parent, clip);
    FLook = nullptr;
}

void Composer::Add(const DisplayNode& node, const QTransform& parent, const QRect& clip) {
    if (!node.Shows()) return;
    const double alpha = std::round(node.Alpha() * 256) / 256; // a finer step isn't seen, and would be painted anew
    // An alpha below 1/512 has been rounded to 0, which leaves out the node and all its children.
    if (alpha > 0) AddNode(node, node.Matrix(parent), clip, alpha, node.GetColorTransform());
}

void Composer::AddNode(const DisplayNode& node, const QTransform& matrix, QRect clip, double alpha,
                       const ColorTransform& colors) {
    const DisplayNode* mask = node.Mask();
    QTransform maskMatrix;
    if (mask) {
        // Leads from the mask's coordinates over the stage into the node's own, and from there
        // through the matrix in use, which needn't be the node's matrix on the stage.
        maskMatrix = mask->ToStageMatrix() * node.ToStageMatrix().inverted() * matrix;
        // With a rectangle the narrower clip does the mask's whole work, and no picture has to be
        // merged for it.
        if (const auto rectangle = MaskRectangle(*mask, maskMatrix)) {
            clip &= *rectangle;
            mask = nullptr;
        }
    }
    // Filters can carry what lies just outside the clip into it, so content is gathered from a
    // wider area, while the result is still cut to the clip. The scroll rectangle cuts after the
    // widening, so the margins can't bring back what is scrolled out.
    QRect inner = clip;
    if (!node.Filters().isEmpty()) inner += FilterMargins(node.Filters(), FScale);
    if (!node.ScrollRect().isEmpty()) inner &= ToPixels(matrix.mapRect(node.ScrollRect()));
    if (clip.isEmpty() || inner.isEmpty()) return;

    const size_t first = FPieces.size();
    AddContent(node, matrix, inner);
    // The second walk only collects drawings. The list still holds the pieces of the walk that it
    // interrupted, and they must stay as they are.
    if (FLooking) return;
    const size_t count = FPieces.size() - first;
    if (count == 0) return;
    const bool effects = mask || !node.Filters().isEmpty() || !colors.IsIdentity();
    // Overlapping pieces can't be faded one by one: at an alpha of 0.5 the lower would show
    // through the upper. They become one picture first, and that is faded. A single piece, or
    // several that lie apart, simply take the alpha.
    if (effects || (count > 1 && (node.CachedAsPicture() || (alpha < 1 && Overlap(first)))))
        Merge(node, first, matrix, clip, colors, mask, maskMatrix);
    // Alphas of nested nodes multiply here: a piece at 0.5 in a parent at 0.5 ends at 0.25.
    if (alpha < 1)
        for (size_t i = first; i < FPieces.size(); ++i) FPieces[i].Opacity *= alpha;
}

void Composer::AddContent(const DisplayNode& node, const QTransform& matrix, const QRect& clip) {
    // A look of 0 means that the node has nothing of its own to paint.
    if (const quint64 look = node.ContentLook()) {
        const QImage* image = node.ContentPicture();
        // A ready image that is only moved, scaled or mirrored needs no painter. The second walk
        // passes images by, since it collects vector drawings only.
        if (!image || matrix.type() > QTransform::TxScale) AddRaster(node, look, matrix, clip);
        else if (!FLooking) AddPicture(*image, look, matrix, clip);
    }
    for (const auto& child : node.PaintedChildren()) Add(*child, matrix, clip);
}

// The piece keeps the image's address, so the image has to outlive the list and stay where it is.
// Hence only images held by the cache or by a picture are handed in, not local ones.
void Composer::AddPiece(const QImage& image, QPoint origin, const QRect& clip, quint64 look) {
    const QRect area = Common({origin, image.size()}, clip);
    if (!area.isEmpty()) FPieces.push_back({&image, origin, area, 1, look});
}

// Where it begins is rounded, how large it is rounded up: pictures side by side leave no gap at any scale, and whoever
// walks keeps his size, so that he is scaled once.
void Composer::AddPicture(const QImage& image, quint64 look, const QTransform& matrix, const QRect& clip) {
    if (matrix.type() <= QTransform::TxTranslate) return AddPiece(image, OriginOf(matrix), clip, look);
    const QRectF exact = matrix.mapRect(QRectF(image.rect()));
    // The small deduction keeps a rounding error from costing a pixel: 100.0000001 stays 100,
    // while 100.2 becomes 101. Nothing shrinks below one pixel.
    const auto up = [](double length) { return int(std::clamp(std::ceil(length - 1e-6), 1.0, 1e6)); };
    const QRect place(ToPixels(exact).topLeft(), QSize(up(exact.width()), up(exact.height())));
    if (!place.intersects(clip)) return;
    const bool mirrorX = matrix.m11() < 0, mirrorY = matrix.m22() < 0;
    look = MixLooks(look, std::bit_cast<quint64>(place.size()), mirrorX, mirrorY, FSmooth);
    const PaintCache::Raster* raster = FCache.Find(look);
    if (!raster) {
        // Trimmed last, so that the origin is counted in pixels of the scaled and mirrored image
        // and can be added to the place. A blank result is kept as a null image.
        raster = FCache.Keep(look, Trimmed(Scaled(image, place.size(), FSmooth).mirrored(mirrorX, mirrorY)));
    }
    if (!raster->Picture.Image.isNull())
        AddPiece(raster->Picture.Image, place.topLeft() + raster->Picture.Origin, clip, look);
}

void Composer::AddRaster(const DisplayNode& node, quint64 look, const QTransform& matrix, const QRect& clip) {
    // The shift is left out of the raster and comes back with the origin. Look and painting both
    // use the stepped factors, so equal looks mean equal pixels.
    QTransform turn;
    if (matrix.type() > QTransform::TxTranslate)
        turn = {Step(matrix.m11()), Step(matrix.m12()), Step(matrix.m21()), Step(matrix.m22()), 0, 0};
    const QPoint origin = OriginOf(matrix);
    look = MixLooks(LookAt(look, turn), FSmooth);
    const PaintCache::Raster* raster = FCache.Find(look);
    if (!raster) {
        QRect area = CoveredPixels(turn.mapRect(node.PaintedBounds()));
        // The area is counted from the node's origin, the clip from the target's corner. With the
        // origin at (500, 300), a clip that starts at (0, 0) starts here at (-500, -300).
        const QRect seen = area & clip.translated(-origin);
        if (seen.isEmpty()) return;
        // An area of 3000 by 2000 has 6,000,000 pixels, more than the 4,194,304 allowed, so just
        // the part in sight is painted. Its rectangle joins the look, because another part is
        // another picture.
        if (PixelsOf(area) > MostPixels) {
            area = seen;
            look = MixLooks(look, LookOf(area));
            raster = FCache.Find(look);
        }
        const bool drawing = dynamic_cast<const VectorNode*>(&node);
        // Only noted here, and once for each look, however many nodes share the drawing.
        if (!raster && FLooking) {
            if (drawing && std::ranges::find(FMissing, look, &TMissing::Look) == FMissing.end())
                FMissing.push_back({look, &node, turn, area, {}});
            return;
        }
        // The walk started here meets this node again and notes its drawing with the others. FLook
        // is empty afterwards, so this happens once for each AddTree at most.
        if (!raster && drawing && FLook) {
            DrawMissing();
            raster = FCache.Find(look);
        }
        // What isn't a vector drawing, or comes through Add without AddTree, is painted on the
        // spot.
        if (!raster) raster = FCache.Keep(look, {Draw(node, turn, area), area.topLeft()});
    }
    if (FLooking) return;
    if (!raster->Picture.Image.isNull()) AddPiece(raster->Picture.Image, raster->Picture.Origin + origin, clip, look);
}

// A drawing is the same for whoever paints it, and what comes into sight at once has many.
void Composer::DrawMissing() {
    FLooking = true;
    // Taken out before it is called, so that the walk can't start itself again.
    std::exchange(FLook, nullptr)();
    FLooking = false;
    std::atomic<size_t> next = 0;
    // The shared counter gives each index to one thread, so no two write the same entry. The list
    // mustn't grow meanwhile, and the cache is filled only afterwards, by the calling thread.
    Threads::Together(qint64(FMissing.size()) - 1, [&] {
        for (size_t i; (i = next++) < FMissing.size();) {
            TMissing& each = FMissing[i];
            each.Image = Draw(*each.Node, each.Matrix, each.Area);
        }
    });
    for (TMissing& each : FMissing) FCache.Keep(each.Look, {std::move(each.Image), each.Area.topLeft()});
    FMissing.clear();
}

QImage Composer::Draw(const DisplayNode& node, const QTransform& matrix, const QRect& area) const {
    QImage image(area.size(), QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform, FSmooth);
    // Brings the area's corner to the image's: for an area that starts at (-10, -5), the node's
    // origin lands on (10, 5).
    painter.setTransform(matrix * QTransform::fromTranslate(-area.x(), -area.y()));
    node.PaintContent(painter);
    painter.end();
    // A null image in the cache marks a drawing that shows nothing, which AddRaster then leaves
    // out.
    return IsBlank(image) ? QImage() : image;
}

bool Composer::Overlap(size_t first) const {
    constexpr size_t fewEnoughToLook = 16;
    // 16 pieces make 120 pairs at most. A longer list counts as overlapping without a look, which
    // at worst merges more than needed.
    if (FPieces.size() - first > fewEnoughToLook) return true;
    for (size_t i = first; i < FPieces.size(); ++i)
        for (size_t j = first; j < i; ++j)
            if (FPieces[i].Area.intersects(FPieces[j].Area)) return true;
    return false;
}

// Puts one picture in the place of the pieces from `first` on. It is kept from the node's own origin, so that moving
// changes nothing.
void Composer::Merge(const DisplayNode& node, size_t first, const QTransform& matrix, const QRect& clip,
                     const ColorTransform& colors, const DisplayNode* mask, const QTransform& maskMatrix) {
    const QPoint origin = OriginOf(matrix);
    PaintCache::Whole& whole = FCache.WholeOf(node);
    // A copy, since the piece itself is erased below while its image and look are still needed.
    const Piece only = FPieces[first];
    // One opaque piece that the clip hasn't cut can serve as the content directly, without being
    // composed again.
    const bool asItIs = FPieces.size() == first + 1 && only.Opacity == 1 && only.Area.size() == only.Image->size();
    QRect area = only.Area.translated(-origin);
    if (!asItIs) {
        Pieces inside(FPieces.begin() + qsizetype(first), FPieces.end());
        for (Piece& piece : inside) {
            piece.Origin -= origin;
            piece.Area.translate(-origin);
            area |= piece.Area;
        }
        // An empty answer means that the composed content is as before. Then its look stays too,
        // and with it the result further down.
        if (!whole.Content.Show(std::move(inside), area).empty()) {
            whole.ContentLook = NextLook();
            FCache.Grown(whole);
        }
    }
    FPieces.erase(FPieces.begin() + qsizetype(first), FPieces.end());
    const QImage& content = asItIs ? *only.Image : whole.Content.Image();
    const quint64 contentLook = asItIs ? only.Look : whole.ContentLook;
    if (!mask && node.Filters().isEmpty() && colors.IsIdentity())
        return AddPiece(content, area.topLeft() + origin, clip, contentLook);

    const QTransform fromMask = maskMatrix * QTransform::fromTranslate(-origin.x(), -origin.y());
    // The area belongs to it, because the same content at another distance from the origin meets
    // the mask elsewhere.
    const quint64 source = MixLooks(contentLook, LookOf(area));
    // The mask counts by its identity, its revision and its place in sixteenths of a pixel: 10.25
    // becomes 164. A shift too small to change that number keeps the old result.
    const quint64 maskLook = mask ? MixLooks(LookAt(quint64(mask), fromMask), mask->Revision(),
                                             qRound64(fromMask.dx() * 16), qRound64(fromMask.dy() * 16))
                                  : 0;
    if (whole.SourceLook != source || whole.MaskLook != maskLook || whole.Scale != FScale || whole.Colors != colors ||
        !SameFilters(whole.Filters, node.Filters())) {
        // The order matters: the colours also change what the filters added, and the mask cuts
        // last, so that nothing the filters spread reaches beyond it.
        whole.Result = ApplyFilters(node.Filters(), {content, area.topLeft()}, FScale, &whole.Memory);
        whole.Result.Image = colors.Apply(whole.Result.Image);
        if (mask) ApplyMask(whole.Result, *mask, fromMask);
        whole.SourceLook = source;
        whole.MaskLook = maskLook;
        whole.Scale = FScale;
        whole.Colors = colors;
        whole.Filters = node.Filters();
        // A new look tells a parent that merges this piece in its turn that it has changed.
        whole.ResultLook = NextLook();
        FCache.Grown(whole);
    }
    AddPiece(whole.Result.Image, whole.Result.Origin + origin, clip, whole.ResultLook);
}
