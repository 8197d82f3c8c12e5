/*
 * Checks the pixel operations of a Picture and the stretching of a bordered image in nine pieces.
 * Colours go in and come out as 0xAARRGGBB. Strip builds a one-row picture from a list of colours
 * and Row reads a row back, so a test can state its result as a list.
 */
#include "Platform/Display/Picture.h"

#include <gtest/gtest.h>

namespace {
constexpr quint32 OpaqueRed = 0xFFFF0000, OpaqueGreen = 0xFF00FF00, OpaqueBlue = 0xFF0000FF;

// A row of pixels, each of its own colour.
Ref<Picture> Strip(const QList<quint32>& colours) {
    auto picture = Create<Picture>(int(colours.size()), 1);
    for (int x = 0; x < colours.size(); ++x) picture->SetPixel(x, 0, colours[x]);
    return picture;
}

QList<quint32> Row(const Picture& picture, int y = 0) {
    QList<quint32> row;
    for (int x = 0; x < picture.Width(); ++x) row += picture.Pixel(x, y);
    return row;
}

TEST(PictureTest, ColoursArePlainAndOutsideReadsZero) {
    // A picture made without transparency gets full alpha, so 0x123456 reads back as 0xFF123456.
    const auto clear = Create<Picture>(2, 2, true, 0x80FF0000), opaque = Create<Picture>(2, 2, false, 0x123456);
    EXPECT_EQ(clear->Pixel(1, 1), 0x80FF0000);
    EXPECT_EQ(opaque->Pixel(0, 0), 0xFF123456);
    for (const QPoint outside : {QPoint(2, 0), QPoint(-1, 0), QPoint(0, 2)}) {
        opaque->SetPixel(outside.x(), outside.y(), OpaqueRed);
        EXPECT_EQ(opaque->Pixel(outside.x(), outside.y()), 0u);
    }
    // Of this large rectangle only (1, 1) lies within the picture; the rest is cut off.
    opaque->Fill({1, 1, 50, 50}, 0);
    EXPECT_EQ(Row(*opaque, 1), (QList<quint32>{0xFF123456, 0}));
    EXPECT_EQ(Create<Picture>(0, -5)->Rect(), QRect(0, 0, 1, 1));
    EXPECT_THROW(Create<Picture>(1 << 30, 1 << 30), Failure);
}

TEST(PictureTest, CopiesWhatBothPicturesHave) {
    const auto source = Strip({OpaqueRed, 0, 0x80FFFFFF});
    const struct {
        QRect From;
        QPoint To;
        bool Merge;
        QList<quint32> Result;
    } cases[]{
        {{0, 0, 3, 1}, {0, 0}, false, {OpaqueRed, 0, 0x80FFFFFF}},
        {{0, 0, 3, 1}, {0, 0}, true, {OpaqueRed, OpaqueBlue, 0xFF8080FF}},
        {{0, 0, 3, 1}, {-1, 0}, false, {0, 0x80FFFFFF, OpaqueBlue}},
        {{-1, -1, 9, 2}, {1, -1}, false, {OpaqueBlue, OpaqueBlue, OpaqueRed}},
        {{0, 0, 3, 1}, {3, 0}, false, {OpaqueBlue, OpaqueBlue, OpaqueBlue}},
    };
    for (const auto& each : cases) {
        const auto picture = Create<Picture>(3, 1, false, OpaqueBlue);
        // Merging blends by alpha: 0x80 white over blue gives 0xFF8080FF and a clear pixel leaves
        // the blue, while a plain copy overwrites with both. Cutting the source rectangle shifts
        // nothing: copied from (-1, -1) to (1, -1), source pixel (0, 0) lands on (2, 0).
        picture->CopyRect(*source, each.From, each.To, each.Merge);
        EXPECT_EQ(Row(*picture), each.Result) << each.To.x();
    }
    // A plain loop from the left would read the red it has just written and carry it on to the
    // last pixel.
    source->CopyRect(*source, {0, 0, 2, 1}, {1, 0}); // over itself
    EXPECT_EQ(Row(*source), (QList<quint32>{OpaqueRed, OpaqueRed, 0}));
}

TEST(PictureTest, AGreyPictureBecomesTheAlphaOfAnother) {
    const auto picture = Strip({OpaqueRed, OpaqueGreen, OpaqueBlue}),
               grey = Strip({0, 0xFF404040, 0xFF808080, 0xFFFFFFFF});
    // The source starts at x = 1, so 0x40, 0x80 and 0xFF become the alphas; the colours stay as
    // they were.
    picture->CopyChannel(*grey, {1, 0, 3, 1}, {0, 0}, Picture::Red, Picture::Alpha);
    EXPECT_EQ(Row(*picture), (QList<quint32>{0x40FF0000, 0x8000FF00, OpaqueBlue}));
    // The limit itself is kept: 0x80 stays and 0x40 goes.
    picture->ClearBelow(0x80);
    EXPECT_EQ(Row(*picture), (QList<quint32>{0, 0x8000FF00, OpaqueBlue}));
}

TEST(PictureTest, PixelsTravelAsBigEndianRows) {
    const auto picture = Create<Picture>(1, 2, true, 0xFF010203);
    picture->SetPixel(0, 1, 0x80FF0000);
    const QByteArray pixels = picture->Pixels();
    // Alpha comes first, then red, green and blue, and the second row follows directly.
    EXPECT_EQ(pixels.toHex(), "ff01020380ff0000");
    const auto other = Create<Picture>(1, 2);
    other->SetPixels(pixels);
    EXPECT_EQ(other->Image(), picture->Image());
    EXPECT_THROW(other->SetPixels(pixels.chopped(1)), EndOfData);
}

TEST(PictureTest, ARevisionStandsForThePixels) {
    const auto picture = Strip({OpaqueRed});
    const auto copy = picture->Copy();
    const quint64 before = picture->Revision();
    // Equal pixels in two pictures still have different revisions. The numbers rise across
    // pictures, so the one changed last holds the newest.
    EXPECT_NE(before, copy->Revision());
    picture->SetPixel(0, 0, OpaqueBlue);
    EXPECT_GT(picture->Revision(), before);
    EXPECT_EQ(Picture::NewestRevision(), picture->Revision());
    EXPECT_EQ(copy->Pixel(0, 0), OpaqueRed);
}

TEST(PictureTest, NinePiecesKeepTheirBorder) {
    // A red border of two pixels round a blue centre.
    const auto frame = Create<Picture>(8, 8, false, OpaqueRed);
    frame->Fill({2, 2, 4, 4}, OpaqueBlue);
    const struct {
        QRect Grid;
        QSize Size;
        QPoint Centre; // where blue begins
    } cases[]{
        {{2, 2, 4, 4}, {40, 20}, {2, 2}},
        {{2, 2, 4, 4}, {40, 3}, {2, -1}}, // no room for the centre
        {{2, 2, 90, 90}, {20, 20}, {2, 2}},
        {{20, 20, 4, 4}, {16, 16}, {4, 4}}, // the picture is smaller than what the grid leaves out
        {{2, 2, 4, 4}, {0, 0}, {-1, -1}},
    };
    for (const auto& each : cases) {
        // Where the grid lies outside the 8 x 8 picture, blue is expected at 4: 16 is twice 8, and
        // so the border of 2 doubles too.
        const auto result = Create<Picture>(StretchNinePieces(frame->Image(), each.Grid, each.Size));
        ASSERT_EQ(result->Rect().size(), each.Size.expandedTo({1, 1}));
        EXPECT_EQ(result->Pixel(0, 0), OpaqueRed);
        const QPoint last = result->Rect().bottomRight();
        EXPECT_EQ(qAlpha(result->Pixel(last.x(), last.y())), 255);
        // A negative y marks a size without room for the centre: 3 rows can't hold borders of 2 +
        // 2.
        if (each.Centre.y() < 0) continue;
        // Only alpha and green are compared, so a blend of red and blue at the edge is allowed.
        EXPECT_EQ(result->Pixel(each.Centre.x() - 1, last.y() / 2) & 0xFF00FF00, 0xFF000000);
        EXPECT_EQ(result->Pixel(last.x() / 2, last.y() / 2), OpaqueBlue);
        EXPECT_EQ(result->Pixel(last.x() / 2, 0), OpaqueRed);
    }
}
} // namespace
