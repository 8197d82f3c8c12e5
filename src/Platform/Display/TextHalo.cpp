/*
 * Paints the shadow and outline of a text whose glyphs are drawn by a function of the caller's.
 * That drawing goes once into an off-screen image at about the painter's resolution, and its alpha
 * is kept as a mask. Spread turns the mask into one coloured layer for each effect that is on, and
 * the layers reach the painter as a single picture. The picture is sized by Margin, which callers
 * can ask for too.
 */
#include "Platform/Display/TextHalo.h"

#include "Platform/Display/Pixels.h"

#include <QPainter>

#include <algorithm>
#include <cmath>
#include <vector>

namespace {
constexpr double ShadowStrength = 2; // thin strokes would vanish when they are blurred

// Spreads every `step`th of so many bytes evenly over `reach` neighbours on both sides.
void SpreadLine(uchar* bytes, qsizetype step, int count, int reach, std::vector<uchar>& before) {
    // Zeros on both sides let bytes near an end be averaged with emptiness. The copy is needed
    // because bytes are overwritten while later sums still read the old ones.
    before.assign(size_t(count + 2 * reach), 0);
    for (int i = 0; i < count; ++i) before[size_t(i + reach)] = bytes[i * step];
    int sum = 0;
    for (int i = 0; i < 2 * reach; ++i) sum += before[size_t(i)];
    for (int i = 0; i < count; ++i) {
        sum += before[size_t(i + 2 * reach)];
        bytes[i * step] = uchar(sum / (2 * reach + 1));
        sum -= before[size_t(i)];
    }
}

// A shape blurred so that it reaches so many pixels further, hardened by the strength, in one colour.
QImage Spread(QImage shape, double size, double strength, QColor color) {
    // Each of the two passes spreads by half the size: 4 gives a reach of 2, twice.
    const int reach = size > 0 ? std::max(1, int(std::lround(size / 2))) : 0; // below one pixel it would be no outline
    std::vector<uchar> before;
    for (int pass = 0; reach > 0 && pass < 2; ++pass) {
        for (int y = 0; y < shape.height(); ++y) SpreadLine(shape.scanLine(y), 1, shape.width(), reach, before);
        for (int x = 0; x < shape.width(); ++x)
            SpreadLine(shape.bits() + x, shape.bytesPerLine(), shape.height(), reach, before);
    }
    QRgb shades[256];
    for (int i = 0; i < 256; ++i) {
        // With strength 8 a coverage of 32 gives 256, cut to 255, so only the faintest rim stays
        // soft.
        const double alpha = std::min(i * strength, 255.0) * color.alphaF();
        shades[i] = qPremultiply(qRgba(color.red(), color.green(), color.blue(), int(alpha)));
    }
    QImage colored(shape.size(), QImage::Format_ARGB32_Premultiplied);
    for (int y = 0; y < shape.height(); ++y) {
        const uchar* from = shape.constScanLine(y);
        auto* to = PixelRow(colored, y);
        for (int x = 0; x < shape.width(); ++x) to[x] = shades[from[x]];
    }
    return colored;
}
} // namespace

double TextHalo::Margin(const TextEffects& effects) {
    const double outline = effects.Outline.isValid() ? effects.OutlineWidth : 0;
    const double shadow = effects.Shadow.isValid() ? effects.ShadowDistance + effects.ShadowBlur : 0;
    return std::ceil(std::max({outline, shadow, 0.0}));
}

void TextHalo::Paint(QPainter& painter, const TextEffects& effects, const QRectF& text,
                     const std::function<void(QPainter&)>& paintGlyphs) {
    const double margin = Margin(effects) + 1;
    const QRectF area = text.adjusted(-margin, -margin, margin, margin).toAlignedRect();
    // A painter scaled by 2 both ways has a determinant of 4, which gives 2. The limits bound the
    // image's resolution.
    const double scale = std::clamp(std::sqrt(std::abs(painter.worldTransform().determinant())), 0.1, 4.0);
    const QSize size = (area.size() * scale).toSize();
    QImage glyphs(size, QImage::Format_ARGB32_Premultiplied);
    glyphs.fill(Qt::transparent);
    QPainter shape(&glyphs);
    shape.scale(scale, scale);
    shape.translate(-area.topLeft());
    paintGlyphs(shape);
    shape.end();
    // Spread works on one byte per pixel, so the colour the glyphs were drawn in doesn't matter.
    glyphs.convertTo(QImage::Format_Alpha8);

    QImage picture(size, QImage::Format_ARGB32_Premultiplied);
    picture.fill(Qt::transparent);
    QPainter halo(&picture);
    // The shadow goes first, so that the outline covers it where they overlap.
    if (effects.Shadow.isValid()) {
        const double angle = effects.ShadowAngle * M_PI / 180, distance = effects.ShadowDistance * scale;
        halo.drawImage(QPointF(std::cos(angle) * distance, std::sin(angle) * distance),
                       Spread(glyphs, effects.ShadowBlur * scale, ShadowStrength, effects.Shadow));
    }
    if (effects.Outline.isValid())
        halo.drawImage(0, 0, Spread(glyphs, effects.OutlineWidth * scale, effects.OutlineStrength, effects.Outline));
    halo.end();
    painter.drawImage(area, picture);
}
