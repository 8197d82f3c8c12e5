/*
 * Checks the picture filters pixel by pixel on small squares. A picture travels with the place of
 * its upper left corner, because filters make it larger; the helper that reads a pixel takes this
 * place into account, so the tests speak of the same coordinates before and after. Filters in a
 * list work one after another, each on the result of the one before. Sizes must agree with the
 * margins reckoned in advance, and a memory of earlier work must not change the result.
 */
#include "Platform/Display/Filters.h"

#include <gtest/gtest.h>

#include <cmath>

namespace {
// A box with transparent space around it.
PlacedImage Box(int size, QRgb colour = 0xFF000000, int space = 0) {
    // The square itself starts at (10, 10) whatever the space around it, as the origin moves back
    // by that space.
    QImage image(size + 2 * space, size + 2 * space, QImage::Format_ARGB32_Premultiplied);
    image.fill(0);
    for (int y = 0; y < size; ++y)
        for (int x = 0; x < size; ++x) image.setPixelColor(x + space, y + space, QColor::fromRgba(colour));
    return {image, {10 - space, 10 - space}};
}

// A colour, read where it shows.
QRgb At(const PlacedImage& image, int x, int y) {
    const QPoint place = QPoint(x, y) - image.Origin;
    // Outside the picture there is nothing, which reads as transparent. Inside, the colour comes
    // without its alpha multiplied in.
    return image.Image.valid(place) ? image.Image.pixelColor(place).rgba() : 0;
}

// Four rows for red, green, blue and alpha, each with four factors and a number to add. The alpha
// row leaves alpha alone.
ColorMatrixFilter::Rows Brighter(double by) { return {1, 0, 0, 0, by, 0, 1, 0, 0, by, 0, 0, 1, 0, by, 0, 0, 0, 1, 0}; }

TEST(FiltersTest, AStrongNarrowGlowIsAnOutline) {
    // The box covers 10 to 13. The strength of 12 lifts the faint rim of the blur to full red, so
    // 9 and 14 are solid while 8 stays empty.
    const PlacedImage outlined = ApplyFilters({Create<GlowFilter>(QColor(Qt::red), 2, 2, 12)}, Box(4));
    EXPECT_EQ(At(outlined, 11, 11), 0xFF000000);
    EXPECT_EQ(At(outlined, 9, 11), 0xFFFF0000);
    EXPECT_EQ(At(outlined, 14, 11), 0xFFFF0000);
    EXPECT_EQ(At(outlined, 8, 11), 0u);
}

TEST(FiltersTest, ABlurKeepsItsWeightAndItsMiddle) {
    for (const double width : {0.0, 1.0, 2.0, 3.0, 4.5, 31.9})
        for (const int quality : {1, 3}) {
            const PlacedImage source = Box(6, 0xFFFFFFFF);
            const PlacedImage blurred = ApplyFilters({Create<BlurFilter>(width, 1, quality)}, source);
            double weight = 0, moment = 0;
            // The height of 1 blurs nothing downwards, so the rows of the box are enough; sideways
            // the range is wide enough for the broadest blur.
            for (int y = 10; y < 16; ++y)
                for (int x = -60; x < 90; ++x) {
                    const int alpha = qAlpha(At(blurred, x, y));
                    weight += alpha;
                    // Pixels count at their centres: the box from 10 to 16 has its middle at 13,
                    // and a blur that leaned to one side would move it.
                    moment += alpha * (x + 0.5);
                }
            EXPECT_NEAR(weight / (36 * 255), 1, 0.02) << width << " " << quality;
            EXPECT_NEAR(moment / weight, 13, 0.01) << width << " " << quality;
            // A width up to 1 must leave the picture as it is, bit for bit.
            EXPECT_TRUE(width > 1 || blurred.Image == source.Image);
        }
}

TEST(FiltersTest, PicturesGrowByTheirMargins) {
    const FilterList filters{Create<GlowFilter>(QColor(Qt::red), 7.5, 2, 2, 2),
                             Create<GlowFilter>(QColor(Qt::red), 9, 9, 2, 1, true),
                             Create<BlurFilter>(3, 15),
                             Create<DropShadowFilter>(10, 0, QColor(Qt::black), 0, 0),
                             Create<DropShadowFilter>(-20, 45, QColor(Qt::black), 6, 6),
                             Create<ColorMatrixFilter>(Brighter(80))};
    const PlacedImage source = Box(5);
    for (const double scale : {1.0, 1.6}) {
        // Each filter is tried alone first, then the whole list, where the margins of one step add
        // to those of the next.
        for (const auto& filter : filters)
            EXPECT_EQ(ApplyFilters({filter}, source, scale).Rect(),
                      source.Rect().marginsAdded(FilterMargins({filter}, scale)));
        EXPECT_EQ(ApplyFilters(filters, source, scale).Rect(),
                  source.Rect().marginsAdded(FilterMargins(filters, scale)));
    }
    EXPECT_TRUE(ApplyFilters(filters, {}).Image.isNull());
}

TEST(FiltersTest, AShadowLiesBeneathAndAside) {
    // The distance of -3 at angle 0 throws the shadow to the left, so it begins at 7. Without blur
    // it keeps the rows of the box, 10 to 13, and row 14 is empty.
    const PlacedImage shadowed =
        ApplyFilters({Create<DropShadowFilter>(-3, 0, QColor(0, 0, 0, 77), 0, 0)}, Box(4, 0xFFFFFFFF));
    EXPECT_EQ(At(shadowed, 7, 10), 77u << 24);
    EXPECT_EQ(At(shadowed, 10, 10), 0xFFFFFFFF);
    EXPECT_EQ(At(shadowed, 7, 14), 0u);
}

TEST(FiltersTest, GlowsInsideAndAlone) {
    const auto glow = [](bool inner, bool knockout) {
        // The box covers 10 to 18 with 3 transparent pixels around it. The strength of 50 makes
        // the glow solid, so each place has a plain colour to compare.
        return ApplyFilters({Create<GlowFilter>(QColor(Qt::red), 3, 3, 50, 1, inner, knockout)}, Box(9, 0xFF0000FF, 3));
    };
    const QRgb red = 0xFFFF0000, blue = 0xFF0000FF;
    // A knockout takes away the box itself and leaves the glow; an inner glow lies on the edge and
    // leaves the outside empty.
    const struct {
        bool Inner, Knockout;
        QRgb Outside, Edge, Middle;
    } cases[]{{false, false, red, blue, blue},
              {false, true, red, 0, 0},
              {true, false, 0, red, blue},
              {true, true, 0, red, 0}};
    for (const auto& each : cases) {
        const PlacedImage result = glow(each.Inner, each.Knockout);
        EXPECT_EQ(At(result, 9, 14), each.Outside) << each.Inner << each.Knockout;
        EXPECT_EQ(At(result, 10, 14), each.Edge) << each.Inner << each.Knockout;
        EXPECT_EQ(At(result, 14, 14), each.Middle) << each.Inner << each.Knockout;
    }
}

TEST(FiltersTest, ColoursAreClampedAfterEachFilter) {
    const FilterList up{Create<ColorMatrixFilter>(Brighter(80))}, down{Create<ColorMatrixFilter>(Brighter(-80))};
    const PlacedImage source = Box(3, 0xFFC86428, 1);
    // From 200, 100, 40, going up gives 255, 180, 120, as 280 is cut off; going down again gives
    // 175, 100, 40.
    EXPECT_EQ(At(ApplyFilters(up + down, source), 10, 10), 0xFFAF6428);
    // The other way round, blue is cut off at 0 and comes back as 80 instead of 40.
    EXPECT_EQ(At(ApplyFilters(down + up, source), 10, 10), 0xFFC86450);
    EXPECT_EQ(At(ApplyFilters(up, source), 9, 9), 0u); // what is transparent stays so

    // Colours are reckoned without their alpha.
    EXPECT_EQ(At(ApplyFilters(up, Box(3, 0x80000000)), 10, 10) >> 24, 0x80u);
    // Half transparent black gets 80 added to its plain red, not to the red multiplied by alpha;
    // the rounding on the way may cost 1.
    EXPECT_NEAR(qRed(At(ApplyFilters(up, Box(3, 0x80000000)), 10, 10)), 80, 1);
    const auto wild = Create<ColorMatrixFilter>(ColorMatrixFilter::Rows{1,   0.5, 255, 255, 255, 1, 0, 0, 0, -1e30, //
                                                                        NAN, 0,   0,   0,   0,   0, 0, 0, 1, 0});
    // Whatever the matrix yields ends between 0 and 255: too much is 255, far below zero is 0, and
    // so is what is not a number.
    EXPECT_EQ(At(ApplyFilters({wild}, source), 10, 10), 0xFFFF0000);
}

TEST(FiltersTest, AKeptSilhouetteChangesNothing) {
    FilterMemory memory;
    PlacedImage source = Box(12);
    for (const double blur : {0.0, 7.3, 32.0, 4.0}) {
        // From the third blur on the source has a hole. A silhouette kept from the first two no
        // longer fits and must not be used.
        if (blur == 32) source.Image.setPixelColor(3, 3, Qt::transparent);
        const FilterList pulse{Create<GlowFilter>(QColor(Qt::yellow), blur, blur)};
        EXPECT_EQ(ApplyFilters(pulse, source, 1, &memory).Image, ApplyFilters(pulse, source).Image) << blur;
    }
}

TEST(FiltersTest, ListsAreComparedByValue) {
    const auto glow = [](double strength) -> Ref<const Filter> {
        return Create<GlowFilter>(QColor(Qt::red), 2, 2, strength);
    };
    // Each call makes a new filter, so comparing the pointers would find them different.
    EXPECT_TRUE(SameFilters({glow(1)}, {glow(1)}));
    EXPECT_FALSE(SameFilters({glow(1)}, {glow(2)}));
    EXPECT_FALSE(SameFilters({glow(1)}, {glow(1), glow(1)}));
    EXPECT_FALSE(SameFilters({glow(1)}, {Create<BlurFilter>(2, 2)}));
}

TEST(FiltersTest, AColourTransformMultipliesAndAdds) {
    ColorTransform transform;
    EXPECT_TRUE(transform.IsIdentity());
    transform.Red = 0.5;
    transform.GreenOffset = 200;
    transform.BlueOffset = -50;
    EXPECT_FALSE(transform.IsIdentity());
    // From 100 in each colour: red is halved to 50, green reaches 300 and is cut to 255, blue
    // falls to 50.
    EXPECT_EQ(transform.Apply(Box(1, 0xFF646464).Image).pixel(0, 0), 0xFF32FF32);
}
} // namespace
