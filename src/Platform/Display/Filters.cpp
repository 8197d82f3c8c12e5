/*
 * Computes blurs, glows, shadows and colour matrices on premultiplied 32-bit pictures.
 * ApplyFilters runs the list in order, each filter taking the picture and origin that the one
 * before it left. Blurring rests on tables of running sums: SumUp builds one for a channel, Blur
 * repeats Spread over it, and a callback writes each finished row. Halo colours a blurred alpha
 * channel for glow and shadow, keeping its table in FilterMemory, and Combine joins the result
 * with the source. The pictures written to must have exactly the size that BlurMargins gives for
 * the same blur and quality.
 */
#include "Platform/Display/Filters.h"

#include "Platform/Display/Pixels.h"

#include <QPainter>

#include <cmath>
#include <numbers>
#include <tuple>

namespace {
// The limit also keeps a box sum within an int, as AddBoxes needs: at most 257 * 257 pixels * 255
// * 16 = 269,479,920.
constexpr double MostBlur = 255;
constexpr int Finer = 16; // sums are taken in sixteenths, so that a second pass and a high strength stay smooth

// The loops in which filters spend their time, each over one row. They are built for wide vectors too, and the loader
// takes what the processor has.
#if defined(NDEBUG) && defined(__x86_64__) && !defined(__SANITIZE_THREAD__)
#define HOT_LOOP __attribute__((optimize("O3"), target_clones("avx2", "default")))
#else
#define HOT_LOOP
#endif

HOT_LOOP void Subtract(const quint32* a, const quint32* b, quint32* to, int count) {
    for (int i = 0; i < count; ++i) to[i] = a[i] - b[i];
}

// What lies between the left and the right edge of a box that moves along a row of sums.
struct MovingBox {
    const quint32 *Left, *Right;
    float Share;
};

HOT_LOOP void AddBoxes(const MovingBox& a, const MovingBox& b, const MovingBox& c, const MovingBox& d, float* to,
                       int count) {
    const quint32 *leftA = a.Left, *leftB = b.Left, *leftC = c.Left, *leftD = d.Left;
    const quint32 *rightA = a.Right, *rightB = b.Right, *rightC = c.Right, *rightD = d.Right;
    const float shareA = a.Share, shareB = b.Share, shareC = c.Share, shareD = d.Share;
    // The running totals may wrap around: 1000 by 1100 opaque pixels already add up to
    // 4,488,000,000, beyond 32 bits. The unsigned difference of two totals is still right as long
    // as the box's own sum fits an int.
    for (int i = 0; i < count; ++i)
        to[i] = float(int(rightA[i] - leftA[i])) * shareA + float(int(rightB[i] - leftB[i])) * shareB +
                float(int(rightC[i] - leftC[i])) * shareC + float(int(rightD[i] - leftD[i])) * shareD;
}

// One colour, premultiplied, in a coverage of start + values * factor on 0..256.
HOT_LOOP void Tint(const float* values, QRgb color, float start, float factor, QRgb* to, int count) {
    // Two channels are scaled in one multiplication, each with eight free bits above it. A share
    // of 256 gives back the colour unchanged, and anything larger would spill into the
    // neighbouring channel, hence the cap at 256.
    const quint32 redBlue = color & 0xFF00FF, alphaGreen = color >> 8 & 0xFF00FF;
    for (int i = 0; i < count; ++i) {
        const quint32 share = quint32(int(std::min(start + values[i] * factor + 0.5f, 256.0f)));
        to[i] = (redBlue * share >> 8 & 0xFF00FF) | (alphaGreen * share & 0xFF00FF00);
    }
}

HOT_LOOP void AddChannel(const float* values, int shift, QRgb* to, int count) {
    // The value is merged by OR, so this channel of the target must be zero beforehand.
    for (int i = 0; i < count; ++i) to[i] |= quint32(int(values[i] + 0.5f)) << shift;
}

HOT_LOOP void Multiply(const QRgb* from, const std::array<float, 20>& matrix, QRgb* to, int count) {
    const std::array m = matrix;
    const auto limit = [](float value) { return float(std::min(std::max(int(value + 0.5f), 0), 255)); };
    for (int i = 0; i < count; ++i) {
        const int pixel = int(from[i]);
        // Colours are divided by alpha first, as the matrix works on plain ones. The tiny addend
        // avoids a division by zero, and a clear pixel simply enters as 0, 0, 0, 0.
        const float a = float(pixel >> 24 & 0xFF), plain = 255 / (a + 1e-6f);
        const float r = float(pixel >> 16 & 0xFF) * plain, g = float(pixel >> 8 & 0xFF) * plain,
                    b = float(pixel & 0xFF) * plain;
        // Alpha comes first because the new colours are premultiplied with it. Under an identity
        // matrix, red 64 at alpha 128 becomes 127.5, is rounded to 128, and returns as 128 * 128 /
        // 255, which is 64 again.
        const float alpha = limit(m[15] * r + m[16] * g + m[17] * b + m[18] * a + m[19]), share = alpha / 255;
        const float red = limit(m[0] * r + m[1] * g + m[2] * b + m[3] * a + m[4]) * share;
        const float green = limit(m[5] * r + m[6] * g + m[7] * b + m[8] * a + m[9]) * share;
        const float blue = limit(m[10] * r + m[11] * g + m[12] * b + m[13] * a + m[14]) * share;
        to[i] = QRgb(int(alpha) << 24 | int(red + 0.5f) << 16 | int(green + 0.5f) << 8 | int(blue + 0.5f));
    }
}

// How far a box reaches from the middle of its pixel: over whole pixels, and over a part of one more on either side.
struct Reach {
    // A blur of 4 leaves 1.5 pixels on either side of the middle one: Whole is 1, Part is 0.5 and
    // the margin is 2. A blur of 1 or less, or NaN, reaches nowhere and leaves the picture as it
    // is.
    explicit Reach(double blur) : Width(std::isnan(blur) ? 1 : std::clamp(blur, 1.0, MostBlur)) {
        Whole = int((Width - 1) / 2);
        Part = (Width - 1) / 2 - Whole;
    }
    int Margin() const { return Whole + (Part > 0); }
    double Width;
    int Whole;
    double Part;
};

int Passes(int quality) { return std::clamp(quality, 1, 15); }

QMargins BlurMargins(double blurX, double blurY, int quality) {
    // Every pass widens the picture by the margin once more, so a blur of 4 in two passes adds 4
    // pixels on each side.
    const int x = Passes(quality) * Reach(blurX).Margin(), y = Passes(quality) * Reach(blurY).Margin();
    return {x, y, x, y};
}

ChannelSums NoSums(int width, int height) {
    // One extra row and column of zeros stand before the picture, so that a box touching the top
    // or left edge needs no special case.
    return {width, height, std::vector<quint32>(size_t(width + 1) * (height + 1))};
}

// Fills row y + 1 of the table from row y, so rows must come from top to bottom. Each entry then
// holds the sum of all values above and to the left, its own pixel included.
template <class F> void SumRow(ChannelSums& sums, int y, F&& value) {
    const quint32* above = sums.Row(y) + 1;
    quint32* out = sums.Row(y + 1) + 1;
    quint32 sum = 0;
    for (int x = 0; x < sums.Width; ++x) {
        sum += value(x);
        out[x] = above[x] + sum;
    }
}

ChannelSums SumUp(const QImage& image, int shift) {
    ChannelSums sums = NoSums(image.width(), image.height());
    // The shift picks the channel: 24 is alpha, 16 red, 8 green and 0 blue.
    for (int y = 0; y < sums.Height; ++y)
        SumRow(sums, y, [=, pixels = PixelRow(image, y)](int x) { return (pixels[x] >> shift & 0xFF) * Finer; });
    return sums;
}

// The mean over a box around each pixel, from 0 to 255, handed over row by row: row(y, values). The box's margins lie
// around the picture.
template <class F> void Spread(const ChannelSums& sums, const Reach& boxX, const Reach& boxY, F&& row) {
    const int marginX = boxX.Margin(), marginY = boxY.Margin(), width = sums.Width + 2 * marginX;
    // The padding covers the furthest reach of the wider box on both sides. Its left part stays
    // zero, as nothing lies before the picture.
    const int pad = marginX + boxX.Whole + 2, wide = 2 * boxX.Whole + 1;

    // Sums over all rows of the box, from the left edge to each pixel. The part of a pixel on either side counts as a
    // share of the next larger box.
    std::vector<quint32> inner(sums.Width + 1 + 2 * pad), outer(inner.size());
    const auto take = [&](std::vector<quint32>& line, int from, int to) {
        quint32* out = line.data() + pad;
        // Subtracting two rows of the table leaves, for each column, the sum over the rows from
        // "from" up to but without "to". Clamping makes rows outside the picture count as empty.
        Subtract(sums.Row(std::clamp(to, 0, sums.Height)), sums.Row(std::clamp(from, 0, sums.Height)), out,
                 sums.Width + 1);
        // To the right of the picture the total stays what it was at the edge, so a box reaching
        // past it gains nothing.
        std::fill_n(out + sums.Width + 1, pad, out[sums.Width]);
    };
    const auto box = [&](const std::vector<quint32>& line, int more, double share) {
        const quint32* left = line.data() + pad - marginX - boxX.Whole;
        return MovingBox{left - more, left + wide + more, float(share / (boxX.Width * boxY.Width * Finer))};
    };
    // Four boxes, narrow or wide in each direction, are mixed by the fractional parts. For a blur
    // of 4 across, half of the 3-pixel box plus half of the 5-pixel box weighs 1.5 + 2.5 = 4, the
    // wanted width. The pointers are set once, because both lines are refilled in place for every
    // row.
    const MovingBox boxes[]{box(inner, 0, (1 - boxX.Part) * (1 - boxY.Part)),
                            box(inner, 1, boxX.Part * (1 - boxY.Part)), box(outer, 0, (1 - boxX.Part) * boxY.Part),
                            box(outer, 1, boxX.Part * boxY.Part)};
    std::vector<float> values(width);
    for (int y = 0; y < sums.Height + 2 * marginY; ++y) {
        // Row y of the result lies marginY above row y of the source, and bottom is exclusive.
        const int top = y - marginY - boxY.Whole, bottom = y - marginY + boxY.Whole + 1;
        take(inner, top, bottom);
        take(outer, top - 1, bottom + 1);
        AddBoxes(boxes[0], boxes[1], boxes[2], boxes[3], values.data(), width);
        row(y, values.data());
    }
}

// Runs the box as often as quality says, which brings the result nearer to a smooth bell shape.
// All passes but the last are summed straight into a new, larger table, which works because Spread
// hands its rows over from top to bottom. Callers pass quality through Passes first, so that the
// number of passes matches BlurMargins.
template <class F> void Blur(const ChannelSums& sums, double blurX, double blurY, int quality, F&& row) {
    const Reach x(blurX), y(blurY);
    if (quality <= 1) return Spread(sums, x, y, row);
    ChannelSums next = NoSums(sums.Width + 2 * x.Margin(), sums.Height + 2 * y.Margin());
    Spread(sums, x, y, [&](int line, const float* values) {
        SumRow(next, line, [=](int at) { return quint32(int(values[at] * Finer + 0.5f)); });
    });
    Blur(next, blurX, blurY, quality - 1, row);
}

// The blurred silhouette of a picture in one colour, or what is left around it.
PlacedImage Halo(const PlacedImage& source, QColor color, double blurX, double blurY, double strength, int quality,
                 bool inverse, FilterMemory& memory) {
    // Summing is skipped when the same image comes again, for instance with another colour or
    // strength. Memory holds one image only, so a different one replaces it.
    if (memory.ImageKey != source.Image.cacheKey() || memory.Silhouette.Values.empty())
        memory = {source.Image.cacheKey(), SumUp(source.Image, 24)};
    const QRect rect = source.Rect().marginsAdded(BlurMargins(blurX, blurY, quality));
    QImage image(rect.size(), QImage::Format_ARGB32_Premultiplied);
    // Maps a mean of 255 at strength 1 to the full coverage of 256. At strength 2 a mean of 128
    // already gives 257, which Tint caps, so higher strengths harden the edge.
    const float factor = float(std::isnan(strength) ? 0 : std::clamp(strength, 0.0, 255.0)) * 256 / 255;
    Blur(memory.Silhouette, blurX, blurY, Passes(quality), [&](int y, const float* values) {
        // The inverse coverage is factor * (255 - mean): none deep inside an opaque shape and most
        // where the picture is clear.
        Tint(values, qPremultiply(color.rgba()), inverse ? factor * 255 : 0, inverse ? -factor : factor,
             PixelRow(image, y), rect.width());
    });
    return {image, rect.topLeft()};
}

// Lays a picture over another, which grows where needed.
PlacedImage Combine(PlacedImage under, const PlacedImage& over, QPainter::CompositionMode mode) {
    const QRect all = under.Rect() | over.Rect();
    // The copied rectangle is given in the picture's own coordinates and may start below zero;
    // QImage::copy leaves what lies outside transparent.
    if (all != under.Rect()) under = {under.Image.copy(all.translated(-under.Origin)), all.topLeft()};
    QPainter painter(&under.Image);
    painter.setCompositionMode(mode);
    painter.drawImage(over.Origin - under.Origin, over.Image);
    return under;
}

QImage ApplyMatrix(const QImage& image, const ColorMatrixFilter::Rows& matrix) {
    std::array<float, 20> factors;
    // The limits keep the sums in Multiply convertible to int: four channels of 255 and the offset
    // give at most 102,100,000. NaN counts as 0.
    std::transform(matrix.begin(), matrix.end(), factors.begin(),
                   [](double value) { return std::isnan(value) ? 0 : float(std::clamp(value, -1e5, 1e5)); });
    QImage result(image.size(), QImage::Format_ARGB32_Premultiplied);
    for (int y = 0; y < image.height(); ++y) Multiply(PixelRow(image, y), factors, PixelRow(result, y), image.width());
    return result;
}

template <class T> bool SameValues(const T& a, const Filter& b, auto values) {
    // A filter of another kind fails the cast and so is never equal.
    const T* other = dynamic_cast<const T*>(&b);
    return other && values(a) == values(*other);
}
} // namespace

bool SameFilters(const FilterList& a, const FilterList& b) {
    // Order and length count too: the same filters in another order are a different list.
    return std::equal(a.begin(), a.end(), b.begin(), b.end(),
                      [](const auto& one, const auto& other) { return one == other || one->Equals(*other); });
}

QMargins FilterMargins(const FilterList& filters, double scale) {
    QMargins margins;
    // Margins add up because each filter works on the already widened result of the one before.
    for (const auto& filter : filters) margins += filter->Margins(scale);
    return margins;
}

PlacedImage ApplyFilters(const FilterList& filters, PlacedImage source, double scale, FilterMemory* memory) {
    if (source.Image.isNull()) return source;
    // The row loops read pixels as premultiplied 32-bit values, so any other format is converted
    // once, up front.
    source.Image = std::move(source.Image).convertToFormat(QImage::Format_ARGB32_Premultiplied);
    FilterMemory none;
    for (const auto& filter : filters) source = filter->Apply(source, scale, memory ? *memory : none);
    return source;
}

void GlowFilter::Construct(QColor color, double blurX, double blurY, double strength, int quality, bool inner,
                           bool knockout) {
    Color = color;
    BlurX = blurX;
    BlurY = blurY;
    Strength = strength;
    Quality = quality;
    Inner = inner;
    Knockout = knockout;
}

bool GlowFilter::Equals(const Filter& other) const {
    return SameValues(*this, other, [](const GlowFilter& f) {
        return std::tie(f.Color, f.BlurX, f.BlurY, f.Strength, f.Quality, f.Inner, f.Knockout);
    });
}

QMargins GlowFilter::Margins(double scale) const {
    // An inner glow is cut to the source's rectangle and needs no room around it.
    return Inner ? QMargins() : BlurMargins(BlurX * scale, BlurY * scale, Quality);
}

PlacedImage GlowFilter::Apply(const PlacedImage& source, double scale, FilterMemory& memory) const {
    PlacedImage halo = Halo(source, Color, BlurX * scale, BlurY * scale, Strength, Quality, Inner, memory);
    // Outside, the halo lies beneath the source; a knockout uses the source only to erase the halo
    // where the shape is.
    if (!Inner)
        return Combine(std::move(halo), source,
                       Knockout ? QPainter::CompositionMode_DestinationOut : QPainter::CompositionMode_SourceOver);
    // Cut to the source's rectangle, the inverted halo cannot enlarge the picture. SourceAtop then
    // tints it within its own alpha, while SourceIn keeps the halo alone, in the source's shape.
    halo = {halo.Image.copy(source.Rect().translated(-halo.Origin)), source.Origin};
    return Combine(source, halo, Knockout ? QPainter::CompositionMode_SourceIn : QPainter::CompositionMode_SourceAtop);
}

void BlurFilter::Construct(double blurX, double blurY, int quality) {
    BlurX = blurX;
    BlurY = blurY;
    Quality = quality;
}

bool BlurFilter::Equals(const Filter& other) const {
    return SameValues(*this, other, [](const BlurFilter& f) { return std::tie(f.BlurX, f.BlurY, f.Quality); });
}

QMargins BlurFilter::Margins(double scale) const { return BlurMargins(BlurX * scale, BlurY * scale, Quality); }

PlacedImage BlurFilter::Apply(const PlacedImage& source, double scale, FilterMemory&) const {
    const QRect rect = source.Rect().marginsAdded(Margins(scale));
    QImage image(rect.size(), QImage::Format_ARGB32_Premultiplied);
    // The channels are merged in one after another by AddChannel, which needs a zeroed picture.
    image.fill(0);
    // The four channels are blurred separately in premultiplied form, so clear pixels bring no
    // colour of their own into the edges.
    for (const int shift : {0, 8, 16, 24}) {
        Blur(SumUp(source.Image, shift), BlurX * scale, BlurY * scale, Passes(Quality),
             [&](int y, const float* values) { AddChannel(values, shift, PixelRow(image, y), rect.width()); });
    }
    return {image, rect.topLeft()};
}

void DropShadowFilter::Construct(double distance, double angle, QColor color, double blurX, double blurY,
                                 double strength, int quality) {
    Distance = distance;
    Angle = angle;
    Color = color;
    BlurX = blurX;
    BlurY = blurY;
    Strength = strength;
    Quality = quality;
}

bool DropShadowFilter::Equals(const Filter& other) const {
    return SameValues(*this, other, [](const DropShadowFilter& f) {
        return std::tie(f.Distance, f.Angle, f.Color, f.BlurX, f.BlurY, f.Strength, f.Quality);
    });
}

QPoint DropShadowFilter::Offset(double scale) const {
    const double angle = Angle * std::numbers::pi / 180;
    // The angle is in degrees, and y grows downwards, so 90 drops the shadow straight down.
    // Distance 4 at 45 degrees gives 2.83 each way, rounded to (3, 3); whole pixels let the shadow
    // move by its origin alone.
    return (QPointF(std::cos(angle), std::sin(angle)) * Distance * scale).toPoint();
}

QMargins DropShadowFilter::Margins(double scale) const {
    const QMargins blur = BlurMargins(BlurX * scale, BlurY * scale, Quality);
    const QPoint offset = Offset(scale);
    // The shadow's shift takes room from one side and adds it to the other: a blur margin of 2
    // with an offset of 3 to the right needs 0 on the left and 5 on the right. It is never
    // negative, as the source itself must still fit.
    return {std::max(blur.left() - offset.x(), 0), std::max(blur.top() - offset.y(), 0),
            std::max(blur.right() + offset.x(), 0), std::max(blur.bottom() + offset.y(), 0)};
}

PlacedImage DropShadowFilter::Apply(const PlacedImage& source, double scale, FilterMemory& memory) const {
    PlacedImage shadow = Halo(source, Color, BlurX * scale, BlurY * scale, Strength, Quality, false, memory);
    shadow.Origin += Offset(scale);
    return Combine(std::move(shadow), source, QPainter::CompositionMode_SourceOver);
}

bool ColorMatrixFilter::Equals(const Filter& other) const {
    return SameValues(*this, other, [](const ColorMatrixFilter& f) { return f.Matrix; });
}

PlacedImage ColorMatrixFilter::Apply(const PlacedImage& source, double, FilterMemory&) const {
    return {ApplyMatrix(source.Image, Matrix), source.Origin};
}

QImage ColorTransform::Apply(const QImage& image) const {
    // An identity returns the image in whatever format it came; otherwise the result is
    // premultiplied 32-bit.
    if (IsIdentity()) return image;
    // Each matrix row holds one factor on the channel's own place and its offset last, so channels
    // do not mix. Offsets are added on the 0 to 255 scale, before the colours are premultiplied
    // again.
    return ApplyMatrix(image.convertToFormat(QImage::Format_ARGB32_Premultiplied),
                       {Red, 0, 0,    0, RedOffset,  0, Green, 0, 0,     GreenOffset, //
                        0,   0, Blue, 0, BlueOffset, 0, 0,     0, Alpha, AlphaOffset});
}
